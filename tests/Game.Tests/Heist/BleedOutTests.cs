using Content.Simulation;
using Engine.Scenes;
using Game.Tests.Characters;
using Game.Tests.Combat;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Match;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Game.Tests.Heist;

public sealed class BleedOutTests
{
    [Fact]
    public void A_friend_is_helped_up_and_stands_while_an_enemy_can_only_watch()
    {
        using var fight = new Fight();
        fight.StrikeDown();
        var (helper, before) = (fight.Other, fight.Fallen.Health);

        fight.Help(helper);
        fight.Session.Pass(5);
        fight.Fallen.CurrentState.ShouldBe(CharacterState.BleedingOut);
        fight.Fallen.Health.ShouldBeInRange(before - 21, before - 19);

        helper.SceneObject.Require<TeamOwner>().Team = NetworkTeamId.Heisters;
        fight.Session.Pass(0.5f);
        var atFirst = fight.Fallen.Health;
        fight.Session.Pass(3);
        fight.Fallen.Health.ShouldBeInRange(atFirst - 1, atFirst);

        fight.Session.Pass(1);
        fight.Fallen.CurrentState.ShouldBe(CharacterState.Reviving);
        fight.Fallen.Vitals.IsInvulnerable.ShouldBeTrue();
        fight.Fallen.Vitals.GetModel().NormalizedHealth.Value.ShouldBe(0.25f, 0.02, "what he will stand up with");
        fight.Session.Pass(1.5f);
        fight.Fallen.Vitals.IsAliveAndNotDowned.ShouldBeTrue();
        fight.Fallen.Vitals.NormalizedHealth.ShouldBe(0.25f, 0.02);
        (fight.Fallen.Receiver.NumDeaths, helper.SceneObject.Require<Interactor>().GetModel().Revives.Value).ShouldBe(
            (0, 1)
        );
    }

    [Fact]
    public void Of_two_who_help_one_may_let_go()
    {
        using var fight = new Fight();
        fight.StrikeDown();
        var second = fight.Join(new(0, 0, 1));
        fight.Other.SceneObject.Require<TeamOwner>().Team = second.SceneObject.Require<TeamOwner>().Team =
            NetworkTeamId.Heisters;
        fight.Help(fight.Other);
        fight.Help(second);
        fight.Session.Pass(2);
        var before = fight.Fallen.Health;

        second.Puppet.Input.DesiredCharacterState = CharacterState.Ready;
        fight.Session.Pass(0.5f);

        fight.Fallen.Health.ShouldBeInRange(before - 1, before, "he is still being helped");
    }

    [Theory]
    [InlineData(MatchModeCategory.Heist, CharacterState.Dead)]
    [InlineData(MatchModeCategory.TeamDeathMatch, CharacterState.BleedingOut)]
    public void In_a_heist_the_fourth_fall_is_the_last(MatchModeCategory mode, CharacterState end)
    {
        using var fight = new Fight(mode);
        for (var fall = 0; fall < 3; fall++)
        {
            fight.StrikeDown();
            fight.Fallen.CurrentState.ShouldBe(CharacterState.BleedingOut);
            fight.BleedOut.OnInteractionFinish(null);
            fight.Session.Pass(4);
            fight.Fallen.CurrentState.ShouldBe(CharacterState.Ready);
        }

        fight.StrikeDown();

        fight.Fallen.CurrentState.ShouldBe(end);
        fight.Fallen.Receiver.NumDeaths.ShouldBe(end == CharacterState.Dead ? 1 : 0);
    }

    [Theory]
    [InlineData(0, 0.8f, false)]
    [InlineData(0, 1.1f, true)]
    [InlineData(15, 0.3f, false)]
    [InlineData(15, 0.6f, true)]
    [InlineData(31, 0, true)]
    public void He_dies_once_when_he_has_bled_out_or_held_the_button_for_as_long_as_his_health_asks(
        float wait,
        float hold,
        bool dies
    )
    {
        using var fight = new Fight();
        fight.StrikeDown();
        fight.Session.Pass(wait);

        fight.Fallen.Puppet.Input.DesiresSkipBleedOut = hold > 0;
        fight.Session.Pass(hold);
        fight.Fallen.Puppet.Input.DesiresSkipBleedOut = false;
        fight.Session.Pass(0.2f);

        fight.Fallen.CurrentState.ShouldBe(dies ? CharacterState.Dead : CharacterState.BleedingOut);
        fight.Fallen.Receiver.NumDeaths.ShouldBe(dies ? 1 : 0);
        fight.BleedOut.GetModel().NormalizedBleedOutSkipTime.Value.ShouldBe(0);
    }

    [Theory]
    [InlineData(true, CharacterState.Casing)]
    [InlineData(false, CharacterState.Dead)]
    public void Who_falls_before_his_mask_is_on_can_be_helped_up_or_give_up_like_anybody(
        bool isHelped,
        CharacterState end
    )
    {
        using var fight = new Fight(extras: new Unmasked());
        fight.StrikeDown();
        fight.Fallen.CurrentState.ShouldBe(CharacterState.BleedingOut);

        if (isHelped)
        {
            fight.BleedOut.OnInteractionFinish(null);
        }

        fight.Fallen.Puppet.Input.DesiresSkipBleedOut = !isHelped;
        fight.Session.Pass(3);

        fight.Fallen.CurrentState.ShouldBe(end);
    }

    [Fact]
    public void In_a_match_a_client_calls_for_help_and_is_picked_up_by_his_friend()
    {
        using var match = TestMatch.Start("OrionTeamDeathMatch", players: 3, new() { Line = new(Delay: 0.05) });
        var friends = match
            .Players.GroupBy(player => player.Hero.Require<TeamOwner>().Team.Id)
            .Single(team => team.Count() == 2)
            .ToList();
        var (helper, fallen) = (friends[0], friends[1]);
        match.Pass(3);
        helper.WalkTo(fallen);

        fallen.TakeDamage(100_000);
        match.Until(() => fallen.State == CharacterState.BleedingOut, seconds: 3);
        match.Pass(0.5f);
        fallen.Game.Screen.ShownTexts.ShouldContain("Wait for help, or hold to give up");
        helper.LookAt(helper.Sees(fallen).Transform.Position + new Vector3(0, 0.25f, 0));
        match.Until(() => helper.Game.Screen.ShownTexts.Contains("Help your friend up"), seconds: 3);
        helper.Hold(InteractUp, 3.5f);
        fallen.State.ShouldBe(CharacterState.BleedingOut);
        fallen.Sees(helper).Require<CharacterStance>().CrouchFraction.ShouldBeGreaterThan(0.5f, "he gets down to him");
        var health = match.Players.Select(player => player.Sees(fallen).Require<HitPoints>().NormalizedHealth);
        (health.Max() - health.Min()).ShouldBeLessThan(0.04f, "whoever watches sees how he is");
        helper.Hold(InteractUp, 4.4f);

        match.Until(() => fallen.State == CharacterState.Ready, seconds: 4);
        match.Pass(1);
        health.ShouldAllBe(share => share > 0.2f && share < 0.3f, "what his friend has given him");
        fallen.Hero.Require<HitPoints>().GetModel().NormalizedHealth.Value.ShouldBe(0.25f, 0.05);
    }

    [Fact]
    public void Whoever_lies_alone_has_lost_the_heist()
    {
        using var match = TestMatch.Start("TutorialMatch");

        match.Host.TakeDamage(100_000);

        match.Until(() => match.Host.State == CharacterState.BleedingOut, seconds: 2);
        match.Until(() => match.Mode.CurrentState == MatchMode.State.DisplayingResults, seconds: 5);
    }

    /// <summary>He has never got round to it.</summary>
    private sealed class Unmasked : Component, ICasing
    {
        public bool CasingModeActiveLocal => true;
        public float MaskEquipSeconds => 1;

        public void EquipMaskObject() { }

        public void ReleaseMask() { }
    }

    /// <summary>A heister and a policeman, who may change sides.</summary>
    private sealed class Fight : IDisposable
    {
        private readonly Arena _arena;

        public Fight(MatchModeCategory mode = MatchModeCategory.Heist, params Component[] extras)
        {
            var bleedOut = new PlayerBleedOut();
            _arena = new([
                new Puppet(),
                new FixedLoadout(),
                new Interactor { _throttlePeriod = 0.05f },
                bleedOut,
                Heroes.HelpingHand(bleedOut),
                .. extras,
            ]);
            _arena.Match._matchModeCategory = mode;
            (Other, Fallen) = (_arena.Spawn(null, new(0, 0, -1)), _arena.Enter());
        }

        public TestSession Session => _arena.Session;
        public CharacterStateMachine Fallen { get; }
        public CharacterStateMachine Other { get; }
        public PlayerBleedOut BleedOut => Fallen.SceneObject.Require<PlayerBleedOut>();

        public CharacterStateMachine Join(Vector3 place) => _arena.Spawn(null, place);

        /// <summary>Has him hold the button on the fallen.</summary>
        public void Help(CharacterStateMachine helper)
        {
            helper.TurnTowards(Fallen.SceneObject.Require<Interactable>().LookSpotForAI);
            Session.Step();
            (helper.Puppet.Input.AimDelta, helper.Puppet.Input.InteractionIndex) = (default, 0);
            helper.Puppet.Input.DesiredCharacterState = CharacterState.Interacting;
        }

        public void StrikeDown()
        {
            Other.Strike(Fallen, 100_000);
            Session.Pass(0.6f);
        }

        public void Dispose() => _arena.Dispose();
    }
}
