/*
 * Applies hits, gifts, losses and deaths to the stored pools of armour, health and bleed-out
 * health. TakeDamage turns away hits that may not count, lowers the amount by mitigation and
 * blocking, spends it on armour and then on health, and writes the pools only if asked to. Stored
 * values mean something only together with LastTookDamageTime, so a present value must be worked
 * out before that time is moved. Deaths end in DieAt, which keeps the first time of death.
 */
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Shared.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

// What takes hit points away, and what gives them back.
public sealed partial class HitPoints : IHitPoints
{
    public const float ArmorPiercingMultiplier = 2;

    [AutoGet]
    internal TeamOwner? _teamOwner;

    [AutoGet]
    internal IDamageBuffs? _buffReceiver;

    [AutoGet]
    internal IDamageMitigator? _damageMitigator;

    [Inject]
    private Locator<IMatchRules> _matchLocator = null!;

    [Inject]
    private ILogger _logger = null!;

    /// <summary>
    /// Null while no match is registered. The checks that use it then fail, so there is neither
    /// mitigation nor sparing before the start.
    /// </summary>
    private IMatchRules? Match => _matchLocator.TryGetInstance(out var match) ? match : null;

    /// <summary>
    /// With applyDamage false the result is still worked out, but no pool or time is written and no
    /// kill is reported.
    /// </summary>
    public DealDamageResult TakeDamage(
        in DealDamageRequest dealDamageRequest,
        bool applyDamage,
        DamageDealer? damageDealer,
        NetworkTeamId team
    )
    {
        var result = dealDamageRequest.ToInitialDealDamageResult();
        // The object check has to come first, because the others read networked state. Dying
        // spares him, whereas bleeding out does not: those hits go on to the bleed-out health.
        if (!this.HasValidObject() || IsUnfilled || IsSparedBy(team) || IsInvulnerable || IsDying)
        {
            return result;
        }

        var amount = dealDamageRequest.Amount;
        if (_damageMitigator is not null && Match?.MatchModeCategory == MatchModeCategory.Heist)
        {
            amount = _damageMitigator.GetMitigatedDamageAmount(amount, dealDamageRequest.SimulationTime);
        }

        // These values stand for someone whose time of death is already set: no health, and his
        // stored armour as it was. The hit then takes nothing from him.
        var (health, armour) = (0, ArmourOffset);
        if (TimeOfDeath <= Living)
        {
            if (dealDamageRequest.IsBlockable && _buffReceiver is not null)
            {
                result.DamageBlocked = _buffReceiver.BlockDamage(amount, damageDealer?.BuffReceiverId ?? default);
                // A negative answer from BlockDamage must not add to the damage.
                amount -= Math.Max(result.DamageBlocked, 0);
            }

            armour = HitArmour(ref amount, dealDamageRequest.BulletDamageEffects, ref result);
            health = HitHealth(amount, applyDamage, ref result);
        }

        if (applyDamage)
        {
            WritePools(health, armour, dealDamageRequest.SimulationTime);
        }

        return result;
    }

    /// <summary>It helps nobody who is down: only a friend ends his bleeding.</summary>
    public void RestoreOrRemoveHitPoints(int amount)
    {
        if (
            !IsDownedState
            && TryGetStats("Could not find hitpoint stats when restoring or removing hitpoints", out var stats)
        )
        {
            (HealthOffset, ArmourOffset) = (
                Math.Clamp(GetCurrentHealth(_evaluatedMaxHealth) + amount, 0, stats.MaxHealth),
                GetCurrentArmour(_evaluatedMaxArmour)
            );
            // Moved only after both pools were stored at their present values, because both
            // regenerations count from it. Armour stored as 20 and since recovered to 35 would
            // otherwise fall back to 20 when health is given.
            LastTookDamageTime = Now;
        }
    }

    /// <inheritdoc cref="RestoreOrRemoveHitPoints"/>
    public void RestoreOrRemoveArmor(int amount)
    {
        if (
            !IsDownedState
            && TryGetStats("Could not find hitpoint stats when restoring or removing armor", out var stats)
        )
        {
            (HealthOffset, ArmourOffset) = (
                GetCurrentHealth(_evaluatedMaxHealth),
                Math.Clamp(GetCurrentArmour(_evaluatedMaxArmour) + amount, 0, stats.MaxArmour)
            );
            LastTookDamageTime = Now;
        }
    }

    /// <summary>Sets health to a fraction of its maximum. One who lies on the floor has it when he stands up.</summary>
    public void RestorePercentageOfHealth(float percent)
    {
        // Despite its name, percent is a fraction: 0.5 of a maximum of 150 stores 75.
        if (TryGetStats("Could not find hitpoint stats when restoring a share of health", out var stats))
        {
            (HealthOffset, LastTookDamageTime) = ((int)(stats.MaxHealth * percent), Now);
        }
    }

    /// <summary>Spares the character for so many seconds, unless he is spared for longer already.</summary>
    public void AddInvulnerability(float time) => InvulnerabilityEndTime = Math.Max(InvulnerabilityEndTime, Now + time);

    public void SetBleedoutHealth()
    {
        // Only forward ticks publish, so a tick that is simulated again does not announce the same
        // fall twice.
        if (Runner.IsForward)
        {
            _characterEventPublisher?.PublishEvent(new DownEvent());
        }

        if (TryGetStats("Unable to find HitPoint stats.", out var stats))
        {
            BleedOutHealthOffset = stats.BleedOutMaxHealth;
        }
    }

    /// <summary>Ends the life of one who has bled out.</summary>
    public void UpdateTimeOfDeath()
    {
        _damageReceiver?.CompleteOnDeath();
        DieAt(Now);
    }

    /// <summary>
    /// Besides emptying the pools it sets the damage time. Zero health with a damage time of zero
    /// would read as IsUnfilled, and so as alive.
    /// </summary>
    public void Suicide()
    {
        if (this.HasValidObject())
        {
            (ArmourOffset, HealthOffset, BleedOutHealthOffset, LastTookDamageTime) = (0, 0, 0, Now);
            DieAt(Now);
        }
    }

    /// <summary>
    /// An invalid team is nobody's friend, and neither is anyone to a character without a team
    /// owner.
    /// </summary>
    public bool FriendlyTeamCheck(NetworkTeamId team) => team.IsValid && team == _teamOwner?.Team;

    bool IMortal.IsFriendlyTeam(NetworkTeamId team) => FriendlyTeamCheck(team);

    /// <summary>
    /// Spares him from his own team, NPCs from each other, and custom teams while a match exists
    /// but is not in progress. Without a team owner it logs an error and lets the hit count.
    /// </summary>
    private bool IsSparedBy(NetworkTeamId attacker)
    {
        if (_teamOwner is null)
        {
            _logger.LogError("HitPoints.TakeDamage _teamOwner is null, and shouldn't be {0}", this);
            return false;
        }

        var own = _teamOwner.Team;
        return FriendlyTeamCheck(attacker)
            || (own.IsNPC && attacker.IsNPC)
            || (own.Id >= NetworkTeamId.MinimumCustomTeamId && Match is { IsInProgress: false });
    }

    /// <summary>Answers the armour to store, and leaves in <paramref name="amount"/> what gets through.</summary>
    private int HitArmour(ref int amount, BulletDamageEffects effects, ref DealDamageResult result)
    {
        var armour = GetCurrentArmour(_evaluatedMaxArmour);
        var isPiercing = (effects & BulletDamageEffects.ArmorPiercing) != 0;
        // Piercing doubles what armour loses, not what reaches health. Against 100 armour, 30
        // piercing damage takes 60 and nothing gets through; against 20 armour it takes 20, and 10
        // get through.
        var damage = Math.Min(armour, isPiercing ? (int)(amount * ArmorPiercingMultiplier) : amount);
        if (damage < 1)
        {
            return ArmourOffset;
        }

        // Piercing damage can exceed the amount, so the smaller of the two is subtracted to keep
        // the rest from going below zero.
        amount -= Math.Min(damage, amount);
        (result.DamageDealt, result.ArmourBreak) = (damage, damage == armour);
        return armour - damage;
    }

    private int HitHealth(int amount, bool applyDamage, ref DealDamageResult result)
    {
        var health = GetCurrentHealth(_evaluatedMaxHealth);
        var damage = Math.Min(health, amount);
        // Of the pellets that hit before he falls, only the one that took the last point is a kill.
        if (damage < 1)
        {
            return health;
        }

        result.DamageDealt += damage;
        result.DamageType = DamageType.Health;
        // While he bleeds out, health here is the bleed-out health, so taking the last of it is
        // lethal too, but is reported as IsKillFromBleedOut instead of IsKill.
        var isLethal = applyDamage && damage == health;
        result.IsKillFromBleedOut = isLethal && _playerBleedOut is not null && IsBleedingOut;
        result.IsKill = isLethal && !result.IsKillFromBleedOut;
        return health - damage;
    }

    private void WritePools(int health, int armour, float hitTime)
    {
        // While he is down only the bleed-out pool is written. HealthOffset stays untouched, since
        // it holds what he will have when he stands up.
        if (IsDownedState)
        {
            BleedOutHealthOffset = health;
        }
        else
        {
            (HealthOffset, ArmourOffset) = (health, armour);
        }

        LastTookDamageTime = Now;
        // Whoever can still bleed out gets no time of death here. For the others it is the time of
        // the hit, which for a bullet is when its round was fired, not the present tick.
        if (HealthOffset <= 0 && !CanBleedOut)
        {
            DieAt(hitTime);
        }
    }

    private void DieAt(float time)
    {
        // Only the first death counts until Reset puts the time back to -1. Later hits cannot move
        // it, and the change is what triggers AnnounceDeath.
        if (HasStateAuthority && TimeOfDeath < 0)
        {
            TimeOfDeath = time;
        }
    }

    private bool TryGetStats(string failure, out HitPointStats stats)
    {
        if (_statRegistry.TryGetHitPointStats(out stats))
        {
            return true;
        }

        _logger.LogError("{Failure}", failure);
        return false;
    }
}
