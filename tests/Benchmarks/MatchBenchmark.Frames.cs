/*
 * Measures whole matches under different loads: a crowd, a hostile guest, a duel and a drawn
 * tutorial. Each starts a match, plays it through WarmUp until little is being compiled, and only
 * then creates a FrameMeter and plays on. Where a match could end by kills or time, LetItGoOn is
 * called before the warm-up. PrintFrames divides the frame into the same named groups of phases,
 * so that figures can be compared between benchmarks.
 */
using System.Diagnostics;
using System.Runtime;
using BackendData;
using Engine.Audio;
using Engine.Content;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using Support;
using static Engine.Time.FramePhase;

namespace Benchmarks;

internal static partial class MatchBenchmark
{
    private const int MeasuredSeconds = 30;

    /// <summary>
    /// Drawing is in none of these groups, though it counts in the whole frame; the tutorial prints
    /// it by itself. The medians of the groups need not add up to the median of the frame, as each
    /// may come from another frame.
    /// </summary>
    private static readonly (string Name, FramePhase[] Phases)[] Work =
    [
        ("input", [DeviceEvents]),
        ("simulation", [Ticks]),
        ("views", [NetworkRender]),
        ("animation_and_hud", [LateUpdate, Tweens]),
        ("canvases_and_sound_sources", [Layout]),
        ("rest", [Continuations, Update, Waits, EndOfFrame, Destruction]),
    ];

    /// <summary>
    /// The game's own heroes in a real level: four players on a poor line and thirty bots, all roaming and firing. Unlike
    /// those of <see cref="CharacterBenchmark"/> they also die, score and come back.
    /// </summary>
    [Benchmark("crowd")]
    public static void MeasureCrowd()
    {
        using var match = TestMatch.Start(
            Queues.OrionDeathMatch,
            players: 4,
            new() { Line = TestSessionOptions.PoorLine, Prepare = GiveHeroesAPuppet }
        );
        LetItGoOn(match);
        // Half a second passes between two bots, so the crowd gathers over 15 s of play and does
        // not appear in a single frame.
        for (var bots = 0; bots < 30; bots++)
        {
            match.Host.Do(() => SpawnBot(match.Host));
            match.Pass(0.5f);
            // Repeated for each bot, because its puppets turn up among every player's objects only
            // after it was spawned and the match went on.
            match.Players.SelectMany(player => player.All<Puppet>()).ToList().ForEach(puppet => puppet.Roams = true);
        }

        WarmUp(() => match.Pass(1));
        var client = match.Player(2);
        // The counter runs from the start of the match, so its value after the warm-up is
        // subtracted later.
        var sent = client.Line.BytesSent(Direction.ToClient);
        // Both meters are open over the same frames, so host and client are measured under the
        // same load.
        using (
            FrameMeter host = new(match.Host.Application),
                guest = new(client.Application)
        )
        {
            match.Pass(MeasuredSeconds);
            PrintFrames("crowd.host", host);
            PrintFrames("crowd.client", guest);
        }

        // Those who wait to come back at the end are left out, which tells how full the level
        // really was.
        Figures.Print(
            "crowd.heroes_in_play",
            match.Host.All<Respawner>().Count(hero => !hero.DesiresRespawn),
            "heroes"
        );
        Figures.Print(
            "crowd.bytes_to_client_per_second",
            (client.Line.BytesSent(Direction.ToClient) - sent) / (double)MeasuredSeconds,
            "bytes"
        );
    }

    /// <summary>The host's frame while one of his two guests does his worst.</summary>
    [Benchmark("hostile")]
    public static void MeasureHostility()
    {
        using var match = TestMatch.Start(Queues.OrionDeathMatch, players: 3);
        LetItGoOn(match);
        var villain = new Villain(match.Player(3));
        (string Name, Action Act)[] attacks =
        [
            ("none", () => { }),
            ("input", villain.SendWildInput),
            ("data", villain.SendNonsense),
            ("1000_replays_a_tick", () => villain.Replay(1000)),
        ];
        // All attacks run in the same match, with the harmless one first as the measure for the
        // others. Each is warmed up anew, since it leads the host through code that the one before
        // may not have touched.
        foreach (var (name, attack) in attacks)
        {
            WarmUp(Play);
            // Disposed at the end of each turn, so the next warm-up is not noted.
            using var meter = new FrameMeter(match.Host.Application);
            Play();
            meter.Print($"hostile.{name}");

            void Play()
            {
                // Five seconds of ticks, with one act of the villain before each step.
                for (var tick = 0; tick < 5 * TickLoop.Rate; tick++)
                {
                    attack();
                    match.Step();
                }
            }
        }
    }

    /// <summary>The shooter's frames and his host's, with nothing drawn.</summary>
    private static void MeasureDuel()
    {
        using var match = TestMatch.Start(Queues.OrionDeathMatch, players: 3, new() { Line = new(Delay: 0.05) });
        LetItGoOn(match);
        var duellists = match.Players.Select(player => new Duellist(player.Scope)).ToList();
        // The duellists are in the order of the players, so the index of one finds the other.
        var shooter = match.Players[duellists.FindIndex(each => each.Role == DuelRole.Shooter)];
        var (mixer, mixing) = (shooter.Application.Audio.Connect(), new List<double>());
        // Two floats for each sample of one tick. At 48000 samples and 60 ticks a second that
        // would be 1600.
        var frameOfSound = new float[2 * AudioWorld.SampleRate / TickLoop.Rate];
        WarmUp(() => Play(1));
        // The warm-up goes through the same Play and has filled the list with slow first calls.
        mixing.Clear();

        using FrameMeter host = new(match.Host.Application),
            guest = new(shooter.Application);
        Play(MeasuredSeconds);
        host.Print("match.duel.host.frame");
        PrintFrames("match.duel.shooter", guest);
        Figures.Print("match.duel.shooter.mixing_on_the_sound_thread.mean", mixing.Average(), "us");

        void Play(int seconds)
        {
            for (var tick = 0; tick < seconds * TickLoop.Rate; tick++)
            {
                duellists.ForEach(each => each.Play());
                match.Step();
                // Rendered here by hand and outside the step, so that its time is measured by
                // itself and is not part of the shooter's frame.
                mixing.Add(Figures.Once(() => mixer.Render(frameOfSound)).TotalMicroseconds);
            }
        }
    }

    /// <summary>A player who turns about and fires. Without a graphics card, drawing includes the driver's work on vertices.</summary>
    private static void MeasureDrawnTutorial()
    {
        using var match = TestMatch.Start(Queues.Tutorial);
        using var window = new TestWindow(match.Host.Game.Frames, 640, 360);
        var hands = match.Host.Application.Input.Feed;
        // Pressed once and not released, so the firing goes on through warm-up and measurement.
        hands.Press(Key.Mouse0);
        WarmUp(TurnOnce);

        using var meter = new FrameMeter(match.Host.Application);
        TurnOnce();
        PrintFrames("match.tutorial", meter);
        meter.Print("match.tutorial.drawing", Draw);

        void TurnOnce()
        {
            // The same two seconds of turning serve as warm-up and as measurement, so what is
            // measured has been drawn before.
            for (var frame = 0; frame < 2 * TickLoop.Rate; frame++)
            {
                hands.MoveMouseBy(new Vector2(43, 0));
                window.Draw();
            }
        }
    }

    private static void PrintFrames(string name, FrameMeter meter)
    {
        meter.Print($"{name}.frame");
        Array.ForEach(Work, work => meter.Print($"{name}.{work.Name}", work.Phases));
    }

    /// <summary>The runtime optimises hot code on another thread and in its own time, which is long on a busy machine.</summary>
    internal static void WarmUp(Action play)
    {
        // Up to this many newly compiled methods still count as quiet. After a mark at 1000, a
        // count of 1003 lets the two quiet seconds run on, while 1004 sets a new mark and starts
        // them again. The limit of 40 s ends it in any case, but both times are looked at only
        // between two calls of play.
        const int Few = 3;
        var (start, quietSince, compiled) = (Stopwatch.GetTimestamp(), Stopwatch.GetTimestamp(), 0L);
        while (
            Stopwatch.GetElapsedTime(start).TotalSeconds < 40 && Stopwatch.GetElapsedTime(quietSince).TotalSeconds < 2
        )
        {
            play();
            if (JitInfo.GetCompiledMethodCount() is var now && now > compiled + Few)
            {
                (quietSince, compiled) = (Stopwatch.GetTimestamp(), now);
            }
        }
    }

    /// <summary>
    /// Takes away both ends of a match: the kills needed become unreachable, and the timer is put
    /// back in every update from now on.
    /// </summary>
    private static void LetItGoOn(TestMatch match)
    {
        var rules = match.Mode.SceneObject;
        rules.Require<PlayerHasEnoughKillsMatchEndCondition>()._minimumKills = int.MaxValue;
        match.Host.Application.Loop.On(Update, () => rules.Require<MatchTimer>().CurrentTime = 0);
    }

    /// <summary>
    /// Gives the template and not a copy for one hero, so a change to it shows in those spawned
    /// from it later. That is how the bots of the crowd get their puppets.
    /// </summary>
    private static Loadout HeroTemplateOf(MatchPlayer player) =>
        player.Application.Content.Load<Loadout>("Characters/Hero").Value;

    private static void GiveHeroesAPuppet(MatchPlayer player)
    {
        // Has to happen before the first hero is spawned. Input and minds go at once, so that
        // nothing but the puppet steers.
        var hero = HeroTemplateOf(player).SceneObject;
        hero.Require<PlayerCharacterInput>().DestroyImmediate();
        hero.GetAll<IAiComponent>().ForEach(mind => ((Component)mind).DestroyImmediate());
        hero.Add(new Puppet());
    }

    private static Loadout SpawnBot(MatchPlayer host)
    {
        var bot = host.Runner.Spawn(HeroTemplateOf(host), Vector3.Zero)!;
        // Waits for the blueprint, so the bot has its loadout before the match goes on.
        bot.SetLoadoutBlueprint(
            host.Scope.Resolve<ILoadoutBlueprintProvider>().GetRandomLoadoutBlueprint(isPvP: true).Result
        );
        bot.SceneObject.Require<TeamOwner>().Team = NetworkTeamId.Heisters;
        return bot;
    }
}
