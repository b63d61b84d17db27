/*
 * Follows a match mode through its states in a session with a single peer. Open spawns a template
 * that holds the mode and a Referee on one scene object; the referee decides through two flags
 * when the match may start and when it is over, and notes each change of state with its time. The
 * tests let time pass, set the flags and compare the notes, or leave the flags unset to run into
 * the timeout.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using static RadazUvodarIderezi.Scripts.Match.MatchMode.State;

namespace Game.Tests.Matches;

public sealed class MatchCourseTests
{
    [Fact]
    public void A_match_waits_for_its_condition_counts_down_a_second_longer_than_it_says_and_shows_results_for_five()
    {
        using var session = Open(out var mode, out var referee);
        // Nothing may happen in these ten seconds, so the countdown begins at 10. It lasts six,
        // and play begins at 16.
        session.Pass(10);
        referee.IsReady = true;
        session.Pass(16);
        // Set at 10 + 16 = 26 seconds, which is when the results must appear.
        referee.IsOver = true;
        // Results show for five seconds, so the end at 31 falls within these six.
        session.Pass(6);

        referee
            .States.Select(step => step.State)
            .ShouldBe([WaitingToStart, Countdown, InProgress, DisplayingResults, Ending]);
        referee.States.Select(step => step.Time - mode.MatchLaunchTime).ShouldBe([0, 10, 16, 26, 31], 0.1);
    }

    [Fact]
    public void A_match_that_cannot_start_fails_after_two_minutes()
    {
        using var session = Open(out var mode, out _);
        // Still waiting at 119 seconds; the two further seconds cross the limit of 120.
        session.Pass(119);
        mode.CurrentState.ShouldBe(WaitingToStart);
        session.Pass(2);
        session.Host.Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("StartMatchTimeout");

        Exception? failure = null;
        // Subscribed only after the failure, and checked on the next line, so the mode must hand
        // its exception to latecomers at once.
        mode.MatchEnded.Subscribe(_ => { }, exception => failure = exception);
        failure.ShouldBeOfType<TimeoutException>();
    }

    private static TestSession Open(out MatchMode mode, out Referee referee)
    {
        var template = Networked.Template("Match", new MatchMode(), new Referee());
        template.SceneObject.FinishEditing();
        // Each peer gets an object pool from a scope built for its own runner.
        var session = TestSession.Start(
            new TestSessionOptions
            {
                Mode = GameMode.Single,
                Templates = [template],
                Prepare = (peer, args) =>
                    args with
                    {
                        ObjectProvider = CharacterScope.Build(peer.Runner).Resolve<NetworkObjectPool>(),
                    },
            }
        );
        mode = session.Host.Runner.Spawn(template)!;
        referee = mode.SceneObject.Require<Referee>();
        // Called by hand once the object is spawned, before the session passes any time.
        mode.Init();
        return session;
    }

    /// <summary>
    /// Stands in for the start condition, the end condition and a listener at once, so a test
    /// controls the whole course from one place.
    /// </summary>
    private sealed class Referee
        : SimulationBehaviour,
            IMatchStartCondition,
            IMatchEndedCondition,
            IMatchStateChangedHandler
    {
        public bool IsReady { get; set; }
        public bool IsOver { get; set; }
        /// <summary>
        /// Includes the first state, WaitingToStart, which is reported at launch.
        /// </summary>
        public List<(MatchMode.State State, float Time)> States { get; } = [];

        public bool CheckMatchStarted(MatchMode matchMode) => IsReady;

        public bool CheckMatchEnded() => IsOver;

        public void OnMatchStateChanged(MatchMode.State oldState, MatchMode.State newState) =>
            States.Add((newState, Runner.SimulationTime));
    }
}
