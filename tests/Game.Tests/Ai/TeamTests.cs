/*
 * Tests what officers of one group share, how squads hold and free their objectives, and how a
 * wave's drama and tension move. The first test runs a whole match with two officers whose
 * behaviour trees are replaced, so that what the second one knows has to reach him through the
 * group. The other two work on bare objects without a match, and each step there builds on the
 * state the step before has left.
 */
using Engine.Behaviours;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;

namespace Game.Tests.Ai;

public sealed class TeamTests
{
    private static readonly Vector3 BehindTheHouse = new(4, 0.1f, -6);

    [Fact]
    public void What_one_officer_sees_his_group_knows_for_ten_seconds_and_when_he_falls_another_leads_it()
    {
        using var match = TestMatch.Start("Tutorial");
        var hero = match.Host.Hero.Require<AiAgent>();
        match.Put(match.Host, Yard.InTheOpen);
        var watcher = match.Think(
            new(12, 0.2f, 17),
            new AimAt
            {
                AimAtPosition = Yard.InTheOpen + Vector3.UnitY,
                MinDuration = 1000f,
                MaxDuration = 1000f,
            }
        );
        // He merely waits, in a place apart from the watcher, and is never told of the hero by the
        // test.
        var other = match.Think(BehindTheHouse, Trees.Wait(1000));

        match.Pass(2);
        foreach (var officer in (AiAgent[])[watcher, other])
        {
            var team = officer.TeamResources;
            (team.Enemies.Contains(hero), team.RecommendedTarget, team.GroupLeader).ShouldBe((true, hero, watcher));
        }

        // The hero leaves the spot the watcher aims at. After 9 seconds he must still be
        // remembered, and after 9 + 2 = 11 he must be forgotten, which brackets the ten seconds.
        match.Put(match.Host, new(14.6f, 0.35f, 3));
        match.Pass(9);
        other.TeamResources.Enemies.ShouldBe([hero]);
        match.Pass(2);
        (other.TeamResources.Enemies.Count, other.TeamResources.RecommendedTarget).ShouldBe((0, null));

        match.Host.Runner.Despawn(watcher.Object);
        match.Step(2);
        (other.TeamResources.IsGroupLeader, other.TeamResources.GroupLeader).ShouldBe((true, other));
    }

    [Fact]
    public void A_place_that_one_squad_holds_is_free_again_when_it_takes_another_or_is_gone()
    {
        var places = new[] { "Vault", "Roof" }.Select(name => new SceneObject(name).Add<SquadObjective>()).ToList();
        var squad = new SquadManager.Squad();

        squad.TakeObjective(places[0]);
        places.Select(place => place.InUse).ShouldBe([true, false]);

        squad.TakeObjective(places[1]);
        places.Select(place => place.InUse).ShouldBe([false, true]);

        squad.Reset();
        places.Select(place => place.InUse).ShouldBe([false, false]);
    }

    [Fact]
    public void Drama_rises_with_what_happens_near_by_and_fades_within_half_a_minute()
    {
        var wave = new WaveStats();

        wave.IncreaseDramaDamage(230, distance: 0);
        wave.IncreaseDramaDamage(230, distance: 90);
        wave.Drama.ShouldBe(0.75f, 1e-4f);
        wave.IncreaseDramaFatal();
        wave.IncreaseDramaBleedOut();
        // Drama stood at 0.75 before the last two calls and must now be exactly 1, from which the
        // 30 passed below takes it back to 0.
        wave.Drama.ShouldBe(1);
        wave.DecreaseDrama(30);
        wave.Drama.ShouldBe(0, 1e-4f);

        wave.IncreaseTension(phaseDuration: 35, increasePerSecond: 0.1f, WaveDefs.TensionIncrease_Max);
        wave.Tension.ShouldBe(0.25f);
    }
}
