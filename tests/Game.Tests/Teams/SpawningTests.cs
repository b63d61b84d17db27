/*
 * Runs matches on a server in the Proving harness and checks who is placed at which spawn point,
 * when, and in what order the rest of the game hears of it. Proving.Open takes pairs of team and
 * number of points and returns one group of points for each pair. The nested Rules stands in for
 * scoring, respawn rules and squads at once, and writes what it is told into Heard. The tests then
 * compare that list, the positions and the rosters with exact expectations, so the order of spawns
 * and steps in them matters.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Teams;

public sealed class SpawningTests
{
    [Fact]
    public void Heroes_wait_for_a_free_point_of_their_team_and_leave_the_games_dice_alone()
    {
        using var match = new Proving(GameMode.Server, new Rules());
        var points = match.Open((3, 2), (4, 1), (2, 3));
        var (host, rules) = (match.Host, match.Host.All<Rules>().Single());
        var teams = host.Scope.Resolve<TeamManager>();

        // Team 3 has two points for three heroes, so its third has to wait. Team 4 has one for
        // one.
        var heroes = new[] { 3, 3, 3, 4 }
            .Select(team => match.SpawnBot(team).SceneObject.Require<Respawner>())
            .ToArray();
        host.Application.Random.Seed(7);
        match.Step(10);

        heroes.Select(hero => hero.DesiresRespawn).ShouldBe([false, false, true, false]);
        // The waiting hero is still at 0, while the others stand at their teams' points, 10 for
        // team 3 and 20 for team 4.
        heroes.Select(hero => MathF.Round(hero.Transform.Position.Z)).ShouldBe([10, 10, 0, 20]);

        // Views and sounds draw from them too, whenever their assets arrive; but nobody has seeded them anew.
        var dice = new Engine.Mathematics.SeededRandom(7);
        // Other code may have drawn in between, so the next value may be any of the first 1000
        // that seed 7 gives. After a new seed it would hardly be among them.
        Enumerable
            .Range(0, 1000)
            .Select(_ => dice.NextBits())
            .ToList()
            .ShouldContain(host.Application.Random.NextBits());
        // Every member brings his columns, but a team's score is linked once, with its first
        // member. Four heroes joined and only three were placed, hence three respawns.
        rules.Heard.ShouldBe([
            "columns 3",
            "score 3",
            "columns 3",
            "columns 3",
            "columns 4",
            "score 4",
            "respawned",
            "respawned",
            "respawned",
        ]);
        // The roster lists the newest member first.
        teams.GetHeisters().Select(member => member.Object).ShouldBe(heroes[..3].Reverse().Select(hero => hero.Object));

        // One changes sides, into a roster that exists, and his events count there at once.
        foreach (var team in new[] { 4, 3, 4 })
        {
            heroes[0].SceneObject.Require<TeamOwner>().Team = new(team);
            match.Step();
        }

        teams
            .GetOrCreateTeamForwardingGameEventPublisher(new(4))
            .GameEventRoots.Select(root => root.SceneObject)
            .ShouldBe([heroes[3].SceneObject, heroes[0].SceneObject]);
        (teams.GetActiveNumberOfTeamMembers(new(3)), teams.GetActiveNumberOfTeamMembers(new(4))).ShouldBe((2, 2));

        // This frees a point of team 3, and the hero who has been waiting must take it within
        // three steps.
        host.Runner.Despawn(heroes[1].Object);
        match.Step(3);
        heroes[2].Transform.Position.Z.ShouldBe(points[0][0].Transform.Position.Z, 0.1f);

        // Arriving assets allocate memory, so the tick is measured only once nothing is loading
        // and two more seconds have settled the rest.
        match.Until(() => host.Application.Content.PendingLoads == 0);
        match.Pass(2);
        Allocations.Of(host.Runner.Schedule.Tick).ShouldBe(0);
    }

    [Fact]
    public void A_jammed_respawn_delay_goes_on_where_it_stopped_and_is_not_stretched_for_the_living()
    {
        using var match = new Proving(GameMode.Server, new Rules());
        match.Templates.Add(
            Networked.Template("Mortal", new Respawner(), new Mortal()).SceneObject.FinishEditing().Require<Respawner>()
        );
        match.Open((3, 1));
        var respawner = match.Host.Runner.Spawn((Respawner)match.Templates[0])!;

        // He is alive here, so twenty seconds of jamming must leave the delay at 5.
        respawner.PauseRespawn();
        match.Pass(20);
        respawner.UnPauseRespawn();
        respawner.RespawnDuration.ShouldBe(5, 0.01f);

        // Of the 5 seconds 2 pass before the jam, so 3 must be left at the end, however long the
        // jam lasts.
        respawner.SceneObject.Require<Mortal>().TimeOfDeath = match.Host.Runner.SimulationTime;
        match.Pass(2);
        respawner.PauseRespawn();
        match.Pass(1);
        // Jams are counted: after two pauses one release leaves him jammed, and the 10 seconds
        // that follow do not count either.
        respawner.PauseRespawn();
        respawner.UnPauseRespawn();
        match.Pass(10);
        respawner.IsHacked.ShouldBeTrue();
        respawner.UnPauseRespawn();
        match.Step();
        respawner.RespawnTime.ShouldBe(3, 0.05f);
    }

    [Fact]
    public void A_formation_comes_as_one_squad_at_one_group_of_points_and_one_that_is_too_large_gives_way()
    {
        using var match = new Proving(GameMode.Server, new Rules());
        var officer = CharacterTemplates.Character("Officer", new Officer()).SceneObject.Require<NetworkObject>();
        match.Templates.Add(officer);
        var points = match.Open((3, 2), (2, 2), (2, 3));
        var (manager, rules) = (match.Host.Scope.Resolve<SpawnPointManager>(), match.Host.All<Rules>().Single());
        // Four do not fit into any group of team 2, the largest having three points. This
        // formation must not block the two behind it.
        manager.AddFormationToSpawnQueue(new() { NonLeaderTemplates = [officer, officer, officer, officer] });
        manager.AddFormationToSpawnQueue(new() { LeaderTemplate = officer, NonLeaderTemplates = [officer, officer] });
        manager.AddFormationToSpawnQueue(new() { NonLeaderTemplates = [officer, officer] });
        manager.DelayedSpawnTime = match.Host.Runner.SimulationTime + 9;

        match.Pass(11);
        match.Host.All<Officer>().ShouldBeEmpty();
        // Members come one by one, so at this moment the squad is begun but not complete.
        match.Until(() => match.Host.All<Officer>().Count == 1);

        // A hero who is placed in the middle of it must not lead the rest to his own points.
        match.SpawnBot(3);
        match.Pass(3);

        // The squad of three takes the group of three points, and the pair after it the group of
        // two.
        match
            .Host.All<Officer>()
            .Select(each => Vector3.Round(each.Transform.Position))
            .ShouldBe(points[2].Concat(points[1]).Select(point => Vector3.Round(point.Transform.Position)));
        // The second squad has no leader template, so all its members join as plain ones and a
        // leader is chosen before the centre is computed. The formation of four leaves no trace.
        rules
            .Heard.Where(line => line.StartsWith("squad"))
            .ShouldBe([
                "squad leader",
                "squad member",
                "squad member",
                "squad centred",
                "squad member",
                "squad member",
                "squad chose",
                "squad centred",
            ]);
    }

    private sealed class Rules
        : SimulationBehaviour,
            IScoreTeams,
            IRespawnRule,
            IMatchPlayerRespawnedHandler,
            IProvideSquads,
            ISquad
    {
        public List<string> Heard { get; } = [];
        public float RespawnDuration => 5;

        public void LinkTeamScoreToForwardedEvents(NetworkTeamId team, ForwardingGameEventPublisher events) =>
            Heard.Add($"score {team.Id}");

        public void SpawnScoreBehaviours(NetworkTeamId team, TeamMember member) => Heard.Add($"columns {team.Id}");

        public void HandleRespawn(MatchMode.CharacterRespawnedEvent respawn) => Heard.Add("respawned");

        /// <summary>
        /// Every squad is this same object, so the calls of all squads end up in one list in their
        /// order.
        /// </summary>
        public ISquad GetNewSquad() => this;

        public void AssignNewLeader() => Heard.Add("squad chose");

        public void UpdateCentroid() => Heard.Add("squad centred");
    }

    private sealed class Officer : SimulationBehaviour, ISquadMember
    {
        /// <summary>
        /// The cast holds because GetNewSquad of Rules hands out the Rules itself.
        /// </summary>
        public void JoinSquad(ISquad squad, bool isLeader) =>
            ((Rules)squad).Heard.Add(isLeader ? "squad leader" : "squad member");
    }

    private sealed class Mortal : Component, IMortal
    {
        /// <summary>
        /// Stays at -1, which counts as alive, until a test sets a time.
        /// </summary>
        public float TimeOfDeath { get; set; } = -1;

        public bool IsFriendlyTeam(NetworkTeamId team) => false;
    }
}
