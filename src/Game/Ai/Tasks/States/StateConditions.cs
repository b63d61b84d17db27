/*
 * Conditions that read the state of the agent or his group and change nothing. Those about one
 * agent compare a value of his status with a parameter or pass on a flag. The two group conditions
 * go through TeamResources.Teammates and are true as soon as one member fits.
 */
using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

// Shares are from 0 to 1.

public sealed class IsAliveAndNotBleedingOut : ConditionTask<AiAgent>
{
    public override string Label => "Is Alive And Not Bleeding Out";

    /// <summary>
    /// A missing status gives false here, whereas the conditions below that write Status! need it
    /// to be there.
    /// </summary>
    protected override bool Check() => Agent.Status is { IsAliveAndNotBleedingOut: true };
}

public sealed class IsNPC : ConditionTask<AiAgent>
{
    public override string Label => "Is NPC";

    protected override bool Check() => Agent.TeamId.IsNPC;
}

/// <summary>Somebody helps him, or ties him up.</summary>
public sealed class IsBeingInteractedWith : ConditionTask<AiAgent>
{
    public override string Label => "Is Being Interacted With";

    /// <summary>
    /// False as well when he has no Interactable.
    /// </summary>
    protected override bool Check() => Agent.Status!.Interactable is { InteractionInProgress: true };
}

public sealed class IsGettingTiedDown : ConditionTask<AiAgent>
{
    public override string Label => "Is Getting Tied Down";

    protected override bool Check() => Agent.Status!.CharacterStateMachine.IsGettingTied;
}

public sealed class IsTiedDown : ConditionTask<AiAgent>
{
    public override string Label => "Is Tied Down";

    protected override bool Check() => Agent.Status!.CharacterStateMachine.IsTied;
}

public sealed class IsEncumberedWithLoot : ConditionTask<AiAgent>
{
    /// <summary>
    /// A share in spite of its name: half a bag is 0.5, not 50.
    /// </summary>
    [field: Serialized]
    public Parameter<float> PercentageOfBagSize { get; init; } = new();

    public override string Label => "Is Encumbered With Loot";

    /// <summary>
    /// Exactly at the limit he is not yet encumbered.
    /// </summary>
    protected override bool Check() => Agent.Status!.NormalizedEncumbrance > PercentageOfBagSize.Value;
}

public sealed class IsLowOnAmmo : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<float> PercentageOfMaxAmmo { get; init; } = new();

    public override string Label => "Is Low On Ammo";

    /// <summary>
    /// At a limit of 0.25, a share of 0.24 is low and 0.25 is not. A limit of 0 is never undercut,
    /// not even by an empty gun.
    /// </summary>
    protected override bool Check() => Agent.Status!.CurrentAmmoPercentFull < PercentageOfMaxAmmo.Value;
}

/// <summary>Whether he or anybody of his group near him has few rounds left.</summary>
public sealed class IsGroupLowOnAmmo : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<float> PercentageOfMaxAmmo { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Radius { get; init; } = new();

    public override string Label => "Is Group Low On Ammo";

    /// <summary>
    /// He is tested first, and the teammates are gone through if he is not low himself.
    /// </summary>
    protected override bool Check() => IsLow(Agent) || Agent.TeamResources.Teammates.Exists(IsLow);

    /// <summary>
    /// A member who is down or has no status does not count, however few rounds he has. The
    /// distance is taken from the agent, also when he is the member, so a Radius of 0 rules out
    /// everybody, himself included.
    /// </summary>
    private bool IsLow(AiAgent member) =>
        member.Status is { IsAliveAndNotBleedingOut: true } status
        && status.CurrentAmmoPercentFull < PercentageOfMaxAmmo.Value
        && Agent.DistanceTo(member) < Radius.Value;
}

public sealed class IsLowOnArmor : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<float> PercentageOfMaxArmor { get; init; } = new();

    public override string Label => "Is Low On Armor";

    /// <summary>
    /// Strictly less, so full armour at 1 is not low even with a limit of 1.
    /// </summary>
    protected override bool Check() => Agent.Status!.CurrentNormalizedArmor < PercentageOfMaxArmor.Value;
}

public sealed class IsLowOnHealth : ConditionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<float> PercentageOfMaxHealth { get; init; } = new();

    public override string Label => "Is Low On Health";

    /// <summary>
    /// Strictly less, as for armour: at a limit of 0.3, a health of 0.3 is not low.
    /// </summary>
    protected override bool Check() => Agent.Status!.CurrentNormalizedHealth < PercentageOfMaxHealth.Value;
}

/// <summary>Whether one of his group lies there, or a player in it has had his share a short while ago.</summary>
public sealed class IsGroupHardPressed : ConditionTask<AiAgent>
{
    protected override bool Check()
    {
        // There is no limit on distance here, unlike in IsGroupLowOnAmmo: a teammate counts
        // wherever he is.
        foreach (var member in Agent.TeamResources.Teammates)
        {
            // Members without a status are passed over. For a bot it matters whether he is down,
            // and his share is not asked for.
            if (
                member.Status is { } status
                && (!status.IsAliveAndNotBleedingOut || (member.IsPlayer && status.HasHadItsShare))
            )
            {
                return true;
            }
        }

        return false;
    }
}
