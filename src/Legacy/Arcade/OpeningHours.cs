/*
 * Runs a door sign as three competing profiles: open, sweeping and warning, in rising order of
 * importance. Start launches two routines that talk to each other through the Requested value of
 * the profiles. Keep asks for the interruptions on a timer and withdraws them again. Decide looks
 * at the requests and starts, suspends, resumes or stops profiles to match.
 */
using Engine.Async;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Scenes.Profiles;

namespace Legacy.Arcade;

/// <summary>The sign over the way out: open all night, but for moments in which something else matters more.</summary>
public sealed class OpeningHours : Component
{
    private const float SecondsBetweenSweeps = 9;
    private const float SecondsOfSweeping = 3;
    private const float SecondsPerBlink = 0.3f;
    private const int Blinks = 4;

    [Serialized]
    internal SceneObject _open = null!;

    [Serialized]
    internal SceneObject _closed = null!;

    [Serialized]
    internal List<Renderer> _lamps = [];

    private List<IProfile> _profiles = [];

    [Corner(x: 0.2f, z: 10, yaw: -90)]
    public static void DoorSign(SceneObject corner)
    {
        corner.AddBox("DoorSignBoard", new(0, 3, 0), new(2, 0.6f, 0.08f), 0x16181E);
        var (open, closed) = (corner.AddChild("Open"), corner.AddChild("Closed"));
        open.AddSign("OPEN", new(0, 3, -0.06f), 0.3f, 0x60FF90);
        closed.AddSign("SWEEPING", new(0, 3, -0.06f), 0.22f, 0xFF5A3C);
        closed.IsActive = false;
        List<Renderer> lamps =
        [
            corner.AddBox("DoorLamp", new(-1.1f, 3, -0.02f), new(0.1f), 0xFFD24A, 5),
            corner.AddBox("DoorLamp", new(1.1f, 3, -0.02f), new(0.1f), 0xFFD24A, 5),
        ];
        lamps.ForEach(lamp => lamp.Enabled = false);
        corner.Add(
            new OpeningHours
            {
                _open = open,
                _closed = closed,
                _lamps = lamps,
            }
        );
    }

    protected override void Start()
    {
        var open = new SceneObjectProfile([_open], [_closed], 1, "Open");
        var sweeping = new BehaviorProfile<Renderer>(_lamps, [], 2, "Sweeping");
        var warning = new ActionProfile<OpeningHours>(this, Blink, Darken, Blink, null, () => { }, 3, "Warning");
        (_profiles, open.Requested) = ([open, sweeping, warning], IProfile.RequestedState.Enabled);
        // Open is requested by now and its request is never withdrawn, so Decide always finds a
        // candidate. Aggregate would throw on an empty list.
        StartRoutine(Decide());
        StartRoutine(Keep(warning, sweeping));
    }

    /// <summary>Of all that are asked for, the most important one runs. The others wait for its end.</summary>
    private IEnumerable<Wait> Decide()
    {
        IProfile? running = null;
        while (true)
        {
            var wanted = _profiles.FindAll(IsWanted).Aggregate((best, next) => next > best ? next : best);
            if (wanted != running)
            {
                if (running is not null)
                {
                    // A profile that is still wanted is suspended, if it can be, and resumed
                    // later. One whose request has ended is stopped, as the warning is when its
                    // three seconds are over.
                    var waits = IsWanted(running) && running.IsSuspendable;
                    // Waits for the old profile to finish before the next begins, so the two do
                    // not overlap. Requests that change meanwhile are seen on the next round.
                    yield return Wait.For(StartRoutine(waits ? running.Suspend() : running.Stop()));
                }

                var isBack = wanted.ActualState == IProfile.State.Suspended;
                yield return Wait.For(StartRoutine(isBack ? wanted.Resume() : wanted.Start()));
                running = wanted;
            }

            yield return Wait.NextFrame;
        }

        static bool IsWanted(IProfile profile) => profile.Requested == IProfile.RequestedState.Enabled;
    }

    private static IEnumerable<Wait> Keep(params IProfile[] interruptions)
    {
        while (true)
        {
            // A round takes 15 seconds: 9 of rest, then 3 for each of the two interruptions.
            yield return Wait.Seconds(SecondsBetweenSweeps);
            foreach (var profile in interruptions)
            {
                profile.Requested = IProfile.RequestedState.Enabled;
                yield return Wait.Seconds(SecondsOfSweeping);
                // No wait separates this from the next profile's request, so the warning passes
                // straight into the sweeping without the sign opening in between.
                profile.Requested = IProfile.RequestedState.Disabled;
            }
        }
    }

    /// <summary>
    /// Eight toggles of 0.3 seconds take 2.4 seconds, which fits into the 3 that a request lasts.
    /// The even number leaves the lamps as they were found.
    /// </summary>
    private IEnumerable<Wait> Blink()
    {
        for (var blink = 0; blink < 2 * Blinks; blink++)
        {
            _lamps.ForEach(lamp => lamp.Enabled = !lamp.Enabled);
            yield return Wait.Seconds(SecondsPerBlink);
        }
    }

    private IEnumerable<Wait> Darken()
    {
        // Sets the lamps instead of toggling them, since blinking may have been cut short at
        // either state.
        _lamps.ForEach(lamp => lamp.Enabled = false);
        yield break;
    }
}
