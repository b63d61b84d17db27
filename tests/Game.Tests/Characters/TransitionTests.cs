using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace Game.Tests.Characters;

public sealed class TransitionTests : IDisposable
{
    private const float Tick = 1 / 60f;

    /// <summary>Every move that may be wished for, one tick into its first state.</summary>
    private static readonly Move[] Moves =
    [
        new(Ready, Sprinting, Needs: [Need.Speed, Need.CharacterStats]),
        new(Sprinting, Ready, 0.2f, [Need.CharacterStats], Enters: SprintingRecovery),
        new(Ready, Reloading, 2, [Need.Firearm, Need.RoomInMagazine]),
        new(Sprinting, Reloading, 2, [Need.Firearm, Need.RoomInMagazine]),
        new(Reloading, Ready, Needs: [Need.Firearm, Need.Cancel, Need.EarlyEnough, Need.Rounds]),
        new(Reloading, Sprinting, Needs: [Need.Firearm, Need.Cancel, Need.EarlyEnough]),
        new(Ready, UnequippingFirearm, 0.4f, [Need.Firearm]),
        new(Sprinting, UnequippingFirearm, 0.4f, [Need.Firearm]),
        new(Reloading, UnequippingFirearm, 0.4f, [Need.Firearm]),
        new(EquippingFirearm, UnequippingFirearm, 0.4f, [Need.Firearm], Skips: 0.4f * (1 - Tick / 0.6f)),
        new(UnequippingFirearm, EquippingFirearm, 0.6f, [Need.Firearm], Skips: 0.6f * (1 - Tick / 0.4f)),
        new(Ready, EquippingFirearm, 0.6f, [Need.Firearm]),
        new(ResettingAbility, EquippingFirearm, 0.6f, [Need.Firearm]),
        new(UnequippingFirearm, Sprinting, Needs: [Need.Cancel]),
        new(Dying, Dead, 1.9f),
        new(BleedingOut, Dead, 1.9f),
        new(TraversingLink, Dead, 1.9f),
        new(BleedingOut, Reviving, 1.5f),
        new(UnequippingFirearm, ChargingAbility, 0.7f),
        new(ChargingAbility, ChargedAbility),
        new(ChargedAbility, CastingAbility, 0.8f),
        new(ChargingAbility, ResettingAbility, 0.9f, Skips: 0.9f - Tick),
        new(ChargedAbility, ResettingAbility, 0.9f),
        new(CastingAbility, ResettingAbility, 0.9f),
        new(Ready, Interacting, 3 - Tick, [Need.Interaction]),
        new(Interacting, Ready),
        new(Ready, Casing, Needs: [Need.CasingMode]),
        new(Ready, ProneEnter, 2.1f, [Need.TieDown]),
        new(Prone, ProneExit, 2.2f, [Need.TieDown]),
        new(Ready, TiedEnter, 2.3f, [Need.TieDown]),
        new(Prone, TiedEnterFromProne, 2.4f, [Need.TieDown]),
        new(ProneEnter, TiedEnterFromProne, 2.4f, [Need.TieDown]),
        new(Tied, TiedExit, 2.5f, [Need.TieDown]),
        new(Ready, Alerting, 8, [Need.Alertness]),
        new(EquippingFirearm, Alerting, 8, [Need.Alertness]),
        new(Ready, TraversingLink),
        new(Sprinting, TraversingLink),
        new(SprintingRecovery, TraversingLink),
        new(Reloading, TraversingLink),
        new(ReloadEnter, TraversingLink),
        new(ReloadExit, TraversingLink),
        new(ReloadWait, TraversingLink),
        new(EquippingFirearm, TraversingLink),
        new(UnequippingFirearm, TraversingLink),
        new(Spawning, TraversingLink),
        new(TraversingLink, Ready),
    ];

    private readonly Arena _arena = new(new Puppet(), new Kit());
    private readonly CharacterStateMachine _character;

    public TransitionTests() => _character = _arena.Enter();

    private enum Need
    {
        Speed,
        CharacterStats,
        Firearm,
        RoomInMagazine,
        Rounds,
        Cancel,
        EarlyEnough,
        Interaction,
        CasingMode,
        TieDown,
        Alertness,
    }

    public void Dispose() => _arena.Dispose();

    [Fact]
    public void Each_of_the_46_moves_is_granted_with_its_timer_and_refused_without_any_one_of_its_needs()
    {
        Moves.DistinctBy(move => (move.From, move.To)).Count().ShouldBe(46);
        foreach (var move in Moves)
        {
            Try(move.From, move.To).ShouldBe(move.Enters ?? move.To, $"{move}");
            (_character.Duration ?? -1).ShouldBe(move.Lasts ?? -1, 0.003f, $"{move}");
            _character.SkipAheadTime.ShouldBe(move.Skips, 0.003f, $"{move}");
            foreach (var need in move.Needs ?? [])
            {
                Try(move.From, move.To, need).ShouldBe(move.From, $"{move} without {need}");
            }
        }
    }

    [Fact]
    public void Any_other_move_is_refused_and_listeners_hear_of_it()
    {
        var refusals = _character.FailedStateTransitionEventDispatcher.AcquireBuffer();
        var others =
            from start in Enum.GetValues<CharacterState>()
            from end in Enum.GetValues<CharacterState>().Except([start, None, SprintingRecovery])
            where !Moves.Any(move => (move.From, move.To) == (start, end))
            select (start, end);
        foreach (var (start, end) in others)
        {
            refusals.ConsumeEvents();
            Try(start, end).ShouldBe(start, $"to {end}");
            refusals.Buffer[^1].ShouldBe(new(_character.Runner.Tick, new(start, end)));
        }

        Try(Sprinting, SprintingRecovery).ShouldBe(Sprinting);
        _arena.Session.Host.Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("Illegal manual destination state");
    }

    private CharacterState Try(CharacterState from, CharacterState to, Need? lacking = null)
    {
        var (kit, stats) = (_character.Kit, _character._statRegistry.GetHolder<CharacterStats>());
        (kit.Wish, kit.CasingModeActiveLocal, kit.HasBegunCast) = (Ready, false, true);
        _character.EnterState(Ready);
        stats.SetBaseStats(_character.SceneObject.Require<FixedStats>().Character);
        _character.Puppet.Input.DesiredMovementFraction = lacking == Need.Speed ? Vector2.Zero : Vector2.UnitY;
        _character.Puppet.Input.DesiresInputCancel = lacking != Need.Cancel;
        _arena.Session.Step(10);

        kit.Firearm.SetBaseStats(Kit.Rifle with { ReloadCancelDuration = lacking == Need.EarlyEnough ? Tick / 2 : 1 });
        kit.CanReload = lacking != Need.RoomInMagazine;
        kit.AmmoInMagazine = lacking == Need.Rounds ? 0 : 1;
        kit.InteractionEndTime = lacking == Need.Interaction ? 0 : _character.Runner.SimulationTime + 3;
        kit.CasingModeActiveLocal = to == Casing && lacking != Need.CasingMode;
        _character._npcTieDown = lacking == Need.TieDown ? null : kit;
        _character._heistAlertnessIndicator = lacking == Need.Alertness ? null : kit;
        if (lacking == Need.Firearm)
        {
            kit.Firearm.Clear();
        }
        else if (lacking == Need.CharacterStats)
        {
            stats.Clear();
        }

        _character.EnterState(from);
        kit.Wish = to;
        _arena.Session.Step();
        return _character.CurrentState;
    }

    private sealed record Move(
        CharacterState From,
        CharacterState To,
        float? Lasts = null,
        Need[]? Needs = null,
        CharacterState? Enters = null,
        float Skips = 0
    );
}
