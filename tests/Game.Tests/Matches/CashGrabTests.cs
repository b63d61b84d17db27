/*
 * Plays the mode in which teams carry cash from each other's safe to their own. Safes count in
 * thousands, and their totals are read on the host after walking, holding the interact key or
 * dying has moved cash between safe, bag and ground. The tests follow a theft to the final score,
 * a player who joins late, the weaker firearms of a leading team's bots, and a race of two thieves
 * for the last bundle. Where a test needs a certain balance, it sets it with Initialize.
 */
using Engine.Input;
using Engine.Scenes;
using Game.Tests.Abilities;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using static RadazUvodarIderezi.Scripts.Match.MatchOutcome;

namespace Game.Tests.Matches;

public sealed class CashGrabTests
{
    [Fact]
    public void Stolen_cash_counts_once_it_is_home_a_dead_thief_loses_it_and_the_fuller_safe_wins()
    {
        using var match = TestMatch.Start("OrionCashGrab", players: 2, new() { Line = new(Delay: 0.05, Loss: 0.05) });
        var (thief, victim) = (match.Player(2), match.Player(1));
        var (own, rival) = (SafeOf(thief), SafeOf(victim));
        var (thieves, victims) = (own.Team, rival.Team);
        // Both safes start with 1500 thousand, and the later totals are differences from that.
        Totals().ShouldBe((1500, 1500));

        match.Until(() => thief.Game.Screen.ShownTexts.Contains("Take cash from their safe"), seconds: 10);
        thief.WalkTo(rival.PickupLocations[0].Transform.Position).LookAt(rival.AiAimPosition);
        // Long enough for the five units that fill the bag. Each is worth 50, so the rival safe
        // falls by 250 to 1250, while the thief's own stays at 1500 until he is home.
        thief.Hold(InputActionId.Action.InteractUp, 13.5f);
        Totals().ShouldBe((1500, 1250), "Five units fill the bag.");
        victim.Game.Screen.ShownTexts.ShouldContain("THEY ARE AT YOUR SAFE!");
        thief.Game.Screen.ShownTexts.ShouldNotContain("THEY ARE AT YOUR SAFE!");
        thief.Game.Screen.ShownTexts.ShouldContain("Bring the cash to your safe");
        // Being near his own safe is enough to unload, without a key: 1500 + 250 = 1750.
        thief.WalkTo(own.PickupLocations[0].Transform.Position, within: 1);
        Totals().ShouldBe((1750, 1250));

        thief.WalkTo(rival.PickupLocations[0].Transform.Position).LookAt(rival.AiAimPosition);
        // Time for a single unit of 50, which takes the rival safe from 1250 to 1200.
        thief.Hold(InputActionId.Action.InteractUp, 3.3f);
        // The unit he carries drops with him as a loot bag and counts for neither team at the end.
        thief.Die();
        match.Until(() => match.Host.All<LootBag>().Count == 1, seconds: 3);
        // The timer counts upwards to eight minutes, so this leaves two seconds.
        match.Rule<MatchTimer>().CurrentTime = 8 * 60 - 2;

        var summaries = match.AwaitEnd();
        // Summaries come in the order of the match's players, so the victim, player 1, is first.
        summaries.Select(summary => summary.LocalPlayerMatchOutcome).ShouldBe([Defeat, Victory]);
        // Scores are in single dollars and safes in thousands, so 1200 and 1750 become 1,200,000
        // and 1,750,000.
        summaries.ForEach(summary =>
            (summary.MatchResults.TeamScoreLookup[victims], summary.MatchResults.TeamScoreLookup[thieves]).ShouldBe(
                (1_200_000, 1_750_000)
            )
        );

        CashGrabSafe SafeOf(MatchPlayer player) =>
            match.Host.All<CashGrabSafe>().Single(safe => safe.Team.Id == player.Team);

        (int, int) Totals()
        {
            // Gives the last change time to cross the delayed and lossy line, since the thief's
            // own copy of his safe must agree with the host's.
            match.Pass(0.5f);
            thief.Twin(own).TotalCashValueInThousands.ShouldBe(own.TotalCashValueInThousands);
            return ((int)MathF.Round(own.TotalCashValueInThousands), (int)MathF.Round(rival.TotalCashValueInThousands));
        }
    }

    [Fact]
    public void Whoever_comes_late_is_told_what_to_do_and_reads_it_from_then_on()
    {
        using var match = TestMatch.Gather("OrionCashGrab", players: 2, new() { HasBots = true });
        // Only the host goes in now; the second player follows after 20 seconds of play.
        match.Launch(match.Host);
        match.Pass(20);
        var late = match.Player(2);
        match.Launch(late);

        match.Until(() => late.Game.Screen.ShownTexts.Contains("Take cash from their safe"), seconds: 5);
        match.Pass(10);

        // Where he has come in, he may have got some by then.
        late.Game.Screen.ShownTexts.ShouldContain(text =>
            text == "Take cash from their safe" || text == "Bring the cash to your safe"
        );
    }

    [Fact]
    public void A_lead_takes_from_the_firearms_of_its_teams_bots_and_from_nobody_elses()
    {
        using var match = TestMatch.Start("OrionCashGrab", options: new() { HasBots = true });
        var (player, team) = (match.Host, match.Host.Hero.Require<TeamOwner>().Team);
        var heroes = player.All<PlayFabDataBehaviour>().ConvertAll(each => each.SceneObject);
        // Measured while the safes are still level, as the baseline for every hero.
        var before = heroes.ConvertAll(DamageOf);

        // Cuts the other safe from 1500 to 100, which puts the player's team in the lead.
        player.All<CashGrabSafe>().Single(safe => safe.Team != team).Initialize(100);
        match.Pass(0.5f);

        foreach (var (hero, damage) in heroes.Zip(before))
        {
            // Only the bots on the player's team are to lose damage. The player himself, though on
            // the leading team, and the whole other team keep theirs.
            var isWeaker = hero != player.Hero && hero.Require<TeamOwner>().Team == team;
            (DamageOf(hero) < damage).ShouldBe(isWeaker, hero.Name);
        }

        static float DamageOf(SceneObject hero)
        {
            hero.Require<StatRegistry>().TryGetFirearmStats(out var stats).ShouldBeTrue();
            return stats.MaxDamage;
        }
    }

    [Fact]
    public void Of_two_thieves_one_gets_the_last_bundle_and_whoever_takes_it_from_him_by_the_safe_hears_that_it_is_home()
    {
        using var match = TestMatch.Start("OrionCashGrab", players: 4, new() { Line = new(Delay: 0.05) });
        var teams = match.Players.GroupBy(player => player.Team).ToList();
        var (thieves, owner) = (teams[0].ToList(), teams[1].First());
        var safe = match.Host.All<CashGrabSafe>().Single(each => each.Team.Id == owner.Team);
        // Leaves exactly one bundle of 50, so two thieves cannot both succeed.
        match.OnHost(owner, _ => safe.Initialize(50));
        foreach (var (place, thief) in thieves.Index())
        {
            thief.WalkTo(safe.PickupLocations[place].Transform.Position).LookAt(safe.AiAimPosition);
        }

        // Hold lets the match run until the key is released, so two calls would come one after the
        // other. The first thief's key is therefore pressed by hand around the second one's Hold,
        // and both pull at the same time.
        var (hand, controls) = (thieves[0].Application.Input.Feed, thieves[0].Application.Controls);
        // Taken from the current bindings, so the test does not depend on which key is the
        // default.
        var key = (Key)controls.KeyboardMap.BindingsOf(InputActionId.Action.InteractUp)[0].Control.Number;
        hand.Press(key);
        thieves[1].Hold(InputActionId.Action.InteractUp, 3.3f);
        hand.Release(key);
        match.Pass(0.3f);
        var loads = thieves.ConvertAll(thief =>
            match.Host.Sees(thief).Require<LootInventory>().CurrentCashValueInThousands
        );
        (safe.TotalCashValueInThousands, loads.Max(), loads.Min()).ShouldBe((0, 50, 0));

        // Either thief may have won the race, so the one whose load is 50 is looked up.
        thieves[loads.IndexOf(50)].Die();
        match.Until(() => match.Host.All<LootBag>().Count == 1, seconds: 3);
        // The position is read only once, so the bag gets time to come to rest first.
        match.Pass(1.5f);
        var bag = match.Host.All<LootBag>()[0].Transform.Position + new Vector3(0, 0.15f, 0);
        owner.WalkTo(bag, within: 0.8f).LookAt(bag);
        owner.Hold(InputActionId.Action.InteractUp, 3);

        // The owner picks the bag up next to his own safe, so the cash goes back in without a
        // further walk.
        match.Until(() => safe.TotalCashValueInThousands > 0, seconds: 3);
        match.Until(() => owner.Game.Screen.ShownTexts.Any(text => text.StartsWith("Loot secured")), seconds: 5);
    }
}
