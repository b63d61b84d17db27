using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Benchmarks;

/// <summary>
/// Whom the police mind in a loud bank: a newcomer who only stands there, in the open vault or in the hall, and his three
/// bots. VORNAK_TEST_SEED throws other dice.
/// </summary>
internal static class AttentionBenchmark
{
    private const int Ticks = 8 * 60 * TickLoop.Rate;

    private static readonly string[] WayToTheVault = ["bars", "vault door", "west side", "east side", "cash door"];

    [Benchmark("attention")]
    public static void Run()
    {
        foreach (var difficulty in (Difficulty[])[Difficulty.Easy, Difficulty.Hard])
        {
            Stand(difficulty, "vault", new(2.5f, 0.47f, 29));
            Stand(difficulty, "hall", new(0, 0.47f, 9));
        }
    }

    private static void Stand(Difficulty difficulty, string room, Vector3 place)
    {
        using var match = HeistMatch.Start(difficulty);
        var host = match.Host;
        Open(match);
        host.Hero.Require<CharacterMovement>()._kcc.SetPosition(place);
        match.Mode.SceneObject.Require<GlobalHeistAlertness>().GoLoud();

        var crew = host.All<AiAgent>().FindAll(static agent => !agent.TeamId.IsNPC);
        var player = new Burden(host.Hero);
        var bots = crew.FindAll(static one => !one.IsPlayer).ConvertAll(static bot => new Burden(bot.SceneObject));
        var tick = 0;
        for (; tick < Ticks && match.Mode.MatchStatePermitsMovement && host.State != CharacterState.Dead; tick++)
        {
            match.Step();
            player.Watch();
            bots.ForEach(static bot => bot.Watch());
        }

        var name = $"attention.{difficulty}.{room}";
        Figures.Print($"{name}.minutes", tick * TickLoop.Seconds / 60, "min");
        Figures.Print($"{name}.least_armour", player.LeastArmour, "points");
        Figures.Print($"{name}.least_health", player.LeastHealth, "points");
        Figures.Print($"{name}.lost", player.Lost, "points");
        Figures.Print($"{name}.lost_by_bots", bots.Sum(static bot => bot.Lost), "points");
        Figures.Print($"{name}.downs", player.Downs, "times");
        Figures.Print($"{name}.downs_of_bots", bots.Sum(static bot => bot.Downs), "times");

        // A crew that falls ends the match, and the services pay nothing for a contract that was never offered.
        host.Game.Frames.TakeErrors();
    }

    private static void Open(TestMatch match)
    {
        var (host, ways) = (match.Host, match.Host.Application.Scenes.FindAll<Doorway>());
        foreach (var door in host.All<Door>().Where(static door => WayToTheVault.Contains(door.Name)))
        {
            var way = ways.MinBy(each => Vector3.Distance(each.Transform.Position, door.Transform.Position))!;
            host.Do(() =>
            {
                door.Trigger();
                way.Trigger();
                return true;
            });
        }

        match.Pass(3);
    }

    /// <summary>What one of the crew has had to take.</summary>
    private sealed class Burden(SceneObject hero)
    {
        private readonly HitPoints _vitals = hero.Require<HitPoints>();
        private int _points;

        public int LeastArmour { get; private set; } = int.MaxValue;
        public int LeastHealth { get; private set; } = int.MaxValue;
        public int Lost { get; private set; }
        public int Downs => _vitals.GetModel().NumDowns.Value;

        public void Watch()
        {
            if (!_vitals.IsAliveAndNotDowned)
            {
                _points = 0;
                return;
            }

            var (health, armour) = (_vitals.GetModel().CurrentHealth.Value, _vitals.GetModel().CurrentArmour.Value);
            (LeastHealth, LeastArmour) = (Math.Min(LeastHealth, health), Math.Min(LeastArmour, armour));
            Lost += Math.Max(0, _points - health - armour);
            _points = health + armour;
        }
    }
}
