using Engine.Input;
using Game.Tests.Abilities;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Game.Tests.Launch;

public sealed class HandOverTests
{
    private const string Config = "OrionTeamDeathMatch";

    [Fact]
    public void Bots_keep_the_seats_and_a_player_who_returns_gets_his_own_hero_back_though_another_goes_by_his_name()
    {
        using var match = TestMatch.Gather(Config, players: 2, new() { Line = new(Delay: 0.04, Loss: 0.02) });
        var (host, guest) = (match.Host, match.Player(2));
        host.ChangeConfig(
            Config,
            config => config with { HeroCharacterSpawnMode = HeroCharacterSpawnMode.SpawnOnInitialize, MaxHeroes = 2 }
        );
        host.Rename("TheGreatMarlowOfOld1");
        guest.Rename("TheGreatMarlowOfOld2");

        host.BeginLaunch();
        match.Until(() => host.IsLaunched);
        match.Pass(1);
        var seats = host.All<PlayFabDataBehaviour>();
        seats[1].DisplayName.ShouldMatch("^Bot [A-Z]");
        match.Launch();
        match.Pass(1);

        foreach (var peer in match.Players)
        {
            seats
                .Select(peer.Twin)
                .Select(seat =>
                    (seat.GetModel().DisplayName.Value, seat.EntityId, seat.SceneObject.Require<TeamOwner>().Team.Id)
                )
                .ShouldBe([
                    ("TheGreatMarlowOf", host.Login.Entity.Id!, 3),
                    ("TheGreatMarlowOf", guest.Login.Entity.Id!, 4),
                ]);
        }

        seats[1].PlayFabId.ShouldBe(guest.Login.PlayFabId);
        var carried = seats[1].SceneObject.Require<Loadout>().GetPayload();
        guest.PullThePlug();
        match.Until(() => !seats[1].IsRealPlayer);
        match.Pass(0.5f);
        (seats[1].DisplayName, seats[1].Object.InputAuthority.IsValid).ShouldBe(
            ($"Bot {carried.Character.Value}", false)
        );

        var again = match.Boot(guest.Application.Device.DataFolder);
        again.Input = guest.Input;
        match.Launch(again);
        host.Sees(again).ShouldBe(seats[1].SceneObject);
        host.All<PlayFabDataBehaviour>().ShouldAllBe(seat => seat.IsRealPlayer);
    }

    [Fact]
    public void A_bot_throws_nothing_that_the_leaver_held_and_a_newcomer_in_his_place_has_all_his_own()
    {
        const string config = "OrionDeathMatch";
        using var match = TestMatch.Gather(config, players: 3);
        var (host, leaver, newcomer) = (match.Host, match.Player(2), match.Player(3));
        host.ChangeConfig(
            config,
            contest => contest with { HeroCharacterSpawnMode = HeroCharacterSpawnMode.SpawnOnInitialize, MaxHeroes = 2 }
        );
        match.Launch(host, leaver);
        match.Equip(leaver, "Tavrin", "ShrapnelTin");
        var seat = host.Sees(leaver);
        var (tins, state) = (seat.Require<ThrowableAbilityCaster>(), seat.Require<CharacterStateMachine>());
        leaver.Hold(InputActionId.Action.Special, 1);
        match.Until(() => tins.NumberOfTimesUsed == 1, seconds: 3);
        match.Until(() => host.All<SpawnAndApplyLevelOnTrigger>().Count == 0, seconds: 8);

        var throwing = leaver.Application.Controls.KeyboardMap.BindingsOf(InputActionId.Action.Special)[0];
        leaver.Application.Input.Feed.Press((Key)throwing.Control.Number);
        match.Until(() => state.CurrentState == CharacterState.ChargedAbility, seconds: 3);
        leaver.PullThePlug();
        match.Until(() => !seat.Require<PlayFabDataBehaviour>().IsRealPlayer, seconds: 30);
        match.Pass(1);
        host.All<SpawnAndApplyLevelOnTrigger>().ShouldBeEmpty();

        match.Launch(newcomer);
        host.Sees(newcomer).ShouldBe(seat);
        tins.NumberOfTimesUsed.ShouldBe(0);
    }

    [Fact]
    public void Who_comes_late_to_a_heist_stands_up_in_good_health_though_his_crew_has_suffered()
    {
        using var match = TestMatch.Gather("MarketrowHeist", players: 2, new() { HasBots = true });
        var (host, late) = (match.Host, match.Player(2));
        match.Launch(host);
        var crew = host.All<PlayFabDataBehaviour>()
            .Where(seat => !seat.IsRealPlayer)
            .Select(seat => seat.SceneObject.Require<HitPoints>())
            .ToList();
        crew[0].Suicide();
        match.Until(() => crew[0].IsBleedingOut, seconds: 4);
        crew.Skip(1).ToList().ForEach(bot => bot.RestoreOrRemoveHitPoints(-60));
        crew.ShouldAllBe(bot => bot.NormalizedHealth < 1);

        match.Launch(late);

        var own = host.Sees(late).Require<HitPoints>();
        (own.IsAliveAndNotDowned, own.NormalizedHealth).ShouldBe((true, 1));
    }

    [Fact]
    public void Who_returns_is_not_put_into_a_dead_friend_and_has_no_more_rounds_than_he_left()
    {
        using var match = TestMatch.Gather(Config, players: 4);
        var host = match.Host;
        host.ChangeConfig(
            Config,
            config => config with { HeroCharacterSpawnMode = HeroCharacterSpawnMode.SpawnOnInitialize, MaxHeroes = 4 }
        );
        match.Launch();
        host.Mode.SceneObject.Require<RespawnDeadPlayers>().Enabled = false;
        var friends = match
            .Players.GroupBy(player => player.Hero.Require<TeamOwner>().Team.Id)
            .Single(team => !team.Contains(host))
            .ToList();
        var (fallen, unlucky) = (friends[0], friends[1]);
        var own = host.Sees(unlucky);
        var loadout = own.Require<Loadout>();
        match.OnHost(unlucky, _ => loadout.RestoreOrRemoveAmmo(-1000));
        Leave(fallen.Die());
        Leave(unlucky);

        var again = match.Boot(unlucky.Application.Device.DataFolder);
        again.Input = unlucky.Input;
        match.Launch(again);

        host.Sees(again).ShouldBe(own);
        loadout.AmmoInInventory.ShouldBe(0);

        void Leave(MatchPlayer player)
        {
            var seat = host.Sees(player).Require<PlayFabDataBehaviour>();
            player.PullThePlug();
            match.Until(() => !seat.IsRealPlayer);
        }
    }
}
