using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Simulation.Character.CharacterState;

namespace Game.Tests.Characters;

public sealed class StateFlowTests : IDisposable
{
    private readonly Arena _arena = new(new Puppet(), new Kit());
    private readonly CharacterStateMachine _character;
    private readonly Kit _kit;
    private readonly SimulationEventBuffer<CharacterStateMachine.StateTransitionEvent>.ReadOnly _entered;

    public StateFlowTests()
    {
        _character = _arena.Enter();
        _kit = _character.Kit;
        _entered = _character.SuccessfulStateTransitionEventDispatcher.AcquireBuffer();
    }

    public void Dispose() => _arena.Dispose();

    [Theory]
    [InlineData(Reloading, "Reloading Ready", "reloaded")]
    [InlineData(UnequippingFirearm, "UnequippingFirearm EquippingFirearm Ready", "next firearm")]
    [InlineData(ProneEnter, "ProneEnter Prone", "")]
    [InlineData(TiedEnter, "TiedEnter Tied", "")]
    [InlineData(Alerting, "Alerting Ready", "")]
    public void One_wish_runs_its_course(CharacterState wish, string states, string told)
    {
        WishOnce(wish);

        Course(seconds: 9).ShouldBe(states);
        string.Join(", ", _kit.Told).ShouldBe(told);
    }

    [Fact]
    public void A_shotgun_is_loaded_shell_by_shell_until_it_is_full()
    {
        _kit.Firearm.SetBaseStats(Kit.Rifle with { SingleRoundReload = true });

        WishOnce(Reloading);

        Course(seconds: 6).ShouldBe("ReloadEnter Reloading ReloadWait Reloading ReloadWait ReloadExit Ready");
        _character.GetModel().CharacterState.Value.ShouldBe(Ready);
        _character.GetSimulationOutput().PreviousState.ShouldBe(ReloadExit);
        _character.GetSimulationOutput().PreviousTimeSinceEnteredState.ShouldBe(0.25f, 0.02f);
    }

    [Theory]
    [InlineData(true, "Dying BleedingOut", "reset ability, down, bleed")]
    [InlineData(false, "Dying Dead", "reset ability, down")]
    public void Whoever_goes_down_is_served_nothing_but_the_wish_to_give_up(
        bool canBleedOut,
        string states,
        string told
    )
    {
        _character.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        _character.Puppet.Input.DesiresSkipBleedOut = true;

        (_kit.IsAliveAndNotDowned, _kit.CanBleedOut) = (false, canBleedOut);

        Course(seconds: 1).ShouldBe(states);
        string.Join(", ", _kit.Told).ShouldBe(told);
        _character.Served.ShouldBe(NetworkCharacterInputHelper.Default with { DesiresSkipBleedOut = canBleedOut });

        _kit.IsAliveAndNotDowned = true;
        _character.Respawn();
        Course(seconds: 0.2f).ShouldBe("Ready");
    }

    [Theory]
    [InlineData(true, "EquippingMask EquippingFirearm Ready")]
    [InlineData(false, "EquippingMask Ready")]
    public void Casing_allows_no_sprint_and_ends_with_the_mask_put_on_once(bool isArmed, string states)
    {
        if (!isArmed)
        {
            _kit.Firearm.Clear();
        }

        _kit.CasingModeActiveLocal = true;
        _character.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        _character.Puppet.Input.DesiredCharacterState = Sprinting;
        Course(seconds: 1).ShouldBe("Casing");

        _kit.CasingModeActiveLocal = false;
        _character.Puppet.Input = NetworkCharacterInputHelper.Default;

        Course(seconds: 3).ShouldBe(states);
        _kit.Told.ShouldBe(["take mask", "release mask"]);
    }

    [Fact]
    public void Whoever_is_shot_while_he_puts_his_mask_on_does_not_keep_it_in_his_hand()
    {
        _kit.CasingModeActiveLocal = true;
        Course(seconds: 0.5f).ShouldBe("Casing");
        _kit.CasingModeActiveLocal = false;
        Course(seconds: 0.5f).ShouldBe("EquippingMask");

        _kit.IsAliveAndNotDowned = false;

        Course(seconds: 1).ShouldBe("Dying Dead");
        _kit.Told.ShouldContain("release mask");
    }

    [Fact]
    public void A_sprint_ends_at_a_wall()
    {
        Blockout.Block(-5, 0, 6, 5, 3, 7);
        _character.Puppet.Input.DesiredMovementFraction = Vector2.UnitY;
        _character.Puppet.Input.DesiredCharacterState = Sprinting;

        Course(seconds: 3).ShouldBe("Sprinting SprintingRecovery Ready");
    }

    [Theory]
    [InlineData(ResimulationMode.Prune, "10a 11d 11e")]
    [InlineData(ResimulationMode.Skip, "10a 11b 12c")]
    public void Events_of_repeated_ticks_replace_the_old_or_are_dropped(ResimulationMode mode, string kept)
    {
        var dispatcher = new SimulationEventDispatcher<char>(
            _arena.ScopeOf(_arena.Session.Host).Resolve<ObjectPoolRoot>(),
            mode
        );
        var leaver = dispatcher.AcquireBuffer();
        dispatcher.AddEvent(9, 'z');
        var (listener, copy) = (dispatcher.AcquireBuffer(), leaver);
        dispatcher.ReleaseBuffer(ref leaver);

        foreach (var (tick, data) in new[] { (10, 'a'), (11, 'b'), (12, 'c'), (11, 'd'), (11, 'e') })
        {
            dispatcher.AddEvent(tick, data);
        }

        string.Join(' ', listener.Buffer.ToArray().Select(happening => $"{happening.Tick}{happening.Data}"))
            .ShouldBe(kept);
        leaver.IsValid.ShouldBeFalse();
        Should.Throw<InvalidOperationException>(() => dispatcher.ReleaseBuffer(ref copy));
    }

    private void WishOnce(CharacterState wish)
    {
        _kit.Wish = wish;
        _arena.Session.Step();
        _kit.Wish = null;
    }

    private string Course(float seconds)
    {
        _arena.Session.Pass(seconds);
        var states = string.Join(' ', _entered.Buffer.ToArray().Select(entry => entry.Data.To));
        _entered.ConsumeEvents();
        return states;
    }
}
