/*
 * Pins down how fast guards become aware of what they see, hear or touch, and how they forget it
 * again. Every test builds its own SensesRoom, places guards and targets, sometimes raises a wall
 * between them, and compares awareness with the limits below. Guards look along positive z, so a
 * target with negative z is behind them and has to be noticed by something other than sight.
 * Expected times have tolerances, because awareness is looked at once a step.
 */
namespace Game.Tests.Ai;

public sealed class SensesTests
{
    private const float Suspicious = 0.5f;
    /// <summary>
    /// Just under 1, because the comparisons ask for strictly more: an awareness that stops at 1
    /// still passes.
    /// </summary>
    private const float Alerted = 0.99f;
    /// <summary>
    /// Longer than the drill test can last, so it can stand for a sound that never made the guard
    /// suspicious.
    /// </summary>
    private const float Never = 100;

    [Theory]
    [InlineData(2, 0.4f, 1.1f)]
    [InlineData(4, 0.6f, 1.8f)]
    [InlineData(8, 1.1f, 3)]
    [InlineData(16, 2.2f, 6.6f)]
    public void The_nearer_somebody_stands_the_sooner_a_guard_doubts_and_is_sure(
        float metres,
        float untilSuspicious,
        float untilAlerted
    )
    {
        using var room = new SensesRoom();
        var (guard, target) = (room.AddGuard(), room.AddTarget(new(0, 0, metres)));

        room.SecondsUntil(guard, target, Suspicious).ShouldBe(untilSuspicious, 0.15f);
        // The first call has used up the time until suspicion, so only the rest is left: at 8
        // metres 3 - 1.1 = 1.9 seconds.
        room.SecondsUntil(guard, target, Alerted).ShouldBe(untilAlerted - untilSuspicious, 0.25f);
    }

    [Fact]
    public void A_wall_hides_whoever_shows_less_than_half_of_himself()
    {
        using var room = new SensesRoom();
        var guard = room.AddGuard();
        var (hidden, half) = (room.AddTarget(new(-1, 0, 6)), room.AddTarget(new(1, 0, 6)));
        // Both targets stand just behind the blocks. The one on the left has 1.5 in front of him
        // and the one on the right only 1, which leaves more of him to be seen.
        Blockout.Block(-3, 0, 5.5f, 0, 1.5f, 5.6f);
        Blockout.Block(0, 0, 5.5f, 3, 1, 5.6f);

        room.Pass(2);

        room.AwarenessOf(guard, hidden).ShouldBe(0);
        room.AwarenessOf(guard, half).ShouldBeGreaterThan(Suspicious);
    }

    [Fact]
    public void What_is_no_longer_seen_is_doubted_for_a_while_and_then_forgotten()
    {
        using var room = new SensesRoom();
        var (guard, target) = (room.AddGuard(), room.AddTarget(new(0, 0, 6)));
        room.SecondsUntil(guard, target, 0.9f);

        // The wall comes up when he is nearly sure. The checks follow 2, 6 and 12 seconds later:
        // still suspicious, then in doubt, then nothing.
        Blockout.Block(-3, 0, 3, 3, 3, 3.1f);
        room.Pass(2);
        room.AwarenessOf(guard, target).ShouldBeInRange(Suspicious, 0.95f);

        room.Pass(4);
        room.AwarenessOf(guard, target).ShouldBeInRange(0.3f, Suspicious);
        room.Pass(6);
        room.AwarenessOf(guard, target).ShouldBe(0);
    }

    [Theory]
    [InlineData(8, false, 0.8f)]
    [InlineData(4, true, 1.5f)]
    [InlineData(8, true, Never)]
    public void A_drill_behind_him_is_heard_sooner_in_the_same_room_but_makes_nobody_sure(
        float metres,
        bool isBehindWall,
        float untilSuspicious
    )
    {
        using var room = new SensesRoom();
        var (guard, drill) = (room.AddGuard(), room.AddTarget(new(0, 0, -metres)));
        if (isBehindWall)
        {
            Blockout.Block(-3, 0, -2, 3, 3, -1.9f);
        }

        var heard = Never;
        // Fifteen sounds, 0.4 seconds apart, make six seconds of drilling.
        for (var sound = 0; sound < 15; sound++)
        {
            room.Make(drill, new(default, 1.2f, default));
            var seconds = room.SecondsUntil(guard, drill, Suspicious, atMost: 0.4f);
            // The start of this sound plus the wait within it: 0.1 seconds into the third sound
            // gives 0.8 + 0.1 = 0.9. A full wait means not yet, and Math.Min keeps the first
            // success, since later sounds give larger sums.
            heard = seconds < 0.4f ? Math.Min(heard, 0.4f * sound + seconds) : heard;
            // Fills up the rest of the interval, so that the sounds keep their rhythm however
            // early he became suspicious.
            room.Pass(0.4f - seconds);
        }

        heard.ShouldBe(untilSuspicious, 0.3f);
        room.AwarenessOf(guard, drill).ShouldBeLessThan(0.7f);
    }

    [Fact]
    public void A_shot_is_heard_through_every_wall_at_once_and_feared_only_without_one()
    {
        using var room = new SensesRoom();
        // The wall at 30 is between the shot and the far guard only. Both look away from it, so
        // they can only hear it.
        var (near, far) = (room.AddGuard(new(0, 0, 8)), room.AddGuard(new(0, 0, 60)));
        var target = room.AddTarget(default);
        Blockout.Block(-3, 0, 30, 3, 3, 30.1f);

        // A step first, by which each of them learns what is between.
        room.Make(target, new(default, 0.4f, default));
        room.Pass(0.1f);
        room.Make(target, new(default, 1, default, IsAlertingStimulus: true, IsImmediateAlert: true, CausesFear: true));
        room.Pass(0.1f);

        room.AwarenessOf(near, target).ShouldBeGreaterThan(Alerted);
        room.AwarenessOf(far, target).ShouldBeGreaterThan(Alerted);
        room.EntryOf(near, target).FearStimuli.Count.ShouldBe(1);
    }

    [Fact]
    public void Whoever_bumps_into_a_guard_is_noticed_and_once_the_alarm_is_up_nobody_doubts()
    {
        using var room = new SensesRoom();
        var guard = room.AddGuard();
        // Less than half a metre away but behind his back, so sight does not explain it.
        var bumping = room.AddTarget(new(0.2f, 0, -0.4f));
        room.Pass(0.1f);
        room.AwarenessOf(guard, bumping).ShouldBeGreaterThan(0.95f);

        room.Alertness.GoLoud();
        var seen = room.AddTarget(new(0, 0, 8));
        // Before the alarm, 8 metres take about 3 seconds until he is sure, so a limit of 2.4
        // shows that he has become quicker.
        room.SecondsUntil(guard, seen, Alerted).ShouldBeLessThan(2.4f);
    }

    [Fact]
    public void Two_pairs_of_eyes_look_in_a_frame_and_all_get_their_turn()
    {
        using var room = new SensesRoom();
        var guards = Enumerable.Range(0, 7).Select(each => room.AddGuard(new(each, 0, 0))).ToList();
        var target = room.AddTarget(new(3, 0, 6));

        // One frame passes in each round, so two, then four, then six guards must have noticed
        // him. More at once would mean that the work is no longer spread over frames.
        for (var seen = 2; seen <= 7; seen += 2)
        {
            room.Pass(1 / 60f);
            guards.Count(guard => room.AwarenessOf(guard, target) > 0).ShouldBe(seen);
        }
    }

    [Fact]
    public void A_slow_game_and_a_full_house_hide_nobody()
    {
        using var room = new SensesRoom();
        var guards = Enumerable.Range(0, 20).Select(each => room.AddGuard(new(0.3f * each - 3, 0, 0))).ToList();
        var target = room.AddTarget(new(0, 0, 4.5f));

        // Only twelve frames for twenty guards. An awareness that grew by frames instead of by
        // time would not get this far.
        room.PassSlowly(seconds: 4, framesPerSecond: 3);

        guards.ShouldAllBe(guard => room.AwarenessOf(guard, target) > Alerted);
    }
}
