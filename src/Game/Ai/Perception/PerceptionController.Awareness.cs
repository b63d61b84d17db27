/*
 * Moves how aware perceivers are of targets, from touch, sight and sound. UpdatePerceptions copies
 * the targets into _targets once, then gives the next few perceivers in a ring their turn, with
 * the time since their last one. UpdatePerceiver gathers the stimuli for a target, and UpdateEntry
 * makes a new Awareness of them by way of GetSightGain and Hear. Views come from _sightEngine, so
 * that has to be updated first. GetView and Feels stand apart and answer for a single pair.
 */
using System.Runtime.InteropServices;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

// How fast everybody grows sure, and unsure again.
public sealed partial class PerceptionController
{
    /// <summary>Metres that a wall or a floor adds to the way of a sound.</summary>
    public const float MuffleConstant = 10;

    private const float ClearSoundDistance = 1;

    // Thirty are asked twelve times a second each, and act on what they know five times.
    private const int MostPerceiversInFrame = 8;

    /// <summary>Steps and drills make nobody surer than this.</summary>
    private const float MostAwarenessOfHarmlessSounds = 0.6f;

    private const float FloorHeight = 2.5f;
    private const float MoveBeforeNextMuffleCheck = 2;

    private static readonly Vector3 Ear = new(0, 1.5f, 0);
    private static readonly Vector3 Source = new(0, 0.5f, 0);

    // Of each target once in a frame, not once for each perceiver.
    private readonly List<TargetOfFrame> _targets = [];
    /// <summary>
    /// Index of the perceiver served last, kept between frames so that the ring goes on where it
    /// stopped.
    /// </summary>
    private int _nextPerceiver;

    /// <summary>For trying levels out.</summary>
    [Serialized]
    internal bool _disableSightAwareness;

    /// <inheritdoc cref="_disableSightAwareness"/>
    [Serialized]
    internal bool _disableHearAwareness;

    /// <summary>Of many perceivers a part in each frame, with the time that has passed for it.</summary>
    private void UpdatePerceptions()
    {
        // Without this the modulo below would divide by zero.
        if (_perceivers.Count == 0)
        {
            return;
        }

        _targets.Clear();
        foreach (var target in _thePerceivedList)
        {
            _targets.Add(new(target));
        }

        // Spreads the perceivers over enough frames that at most 8 have a turn in one. With 30,
        // frames is 4 and turn starts at 33 / 4 = 8; with 7, frames is 1 and all 7 are served.
        var frames = 1 + _perceivers.Count / MostPerceiversInFrame;
        var now = Application.Clock.Time;
        for (var turn = (_perceivers.Count + frames - 1) / frames; turn > 0; turn--)
        {
            _nextPerceiver = (_nextPerceiver + 1) % _perceivers.Count;
            var perceiver = _perceivers[_nextPerceiver];
            // Counts the whole time since the last turn, so that waiting longer for a turn does
            // not slow the gain.
            UpdatePerceiver(perceiver, (float)(now - perceiver.LastPerceptionTime));
            perceiver.LastPerceptionTime = now;
        }
    }

    private void UpdatePerceiver(Perceiver perceiver, float deltaTime)
    {
        // AddPerceiver and RemovePerceiver change this lookup and _perceivers together, so the key
        // is there.
        var perceptions = _perceptionsLookup[perceiver];
        var (canHear, body) = (perceiver.CanHear, perceiver.CanFeel ? perceiver.Collider?.Bounds : null);
        var wasShot = perceiver.CanFeelShots && perceiver.HasBeenShotRecently();
        var views = perceiver.CanSee ? _sightEngine.GetSeerLatestStimuli(perceiver.Seer!) : null;
        foreach (ref readonly var target in CollectionsMarshal.AsSpan(_targets))
        {
            if (target.Perceived.SceneObject == perceiver.SceneObject)
            {
                continue;
            }

            if (!perceptions.TryGetValue(target.Perceived, out var entry))
            {
                perceptions[target.Perceived] = entry = new();
            }

            // A shot counts as touch. wasShot is asked once beforehand, so that the shooter is
            // looked for only after a recent hit.
            var isFelt =
                (body is { } own && target.Body is { } other && own.Intersects(other))
                || (wasShot && perceiver.HasBeenShotRecentlyBy(target.Perceived));
            SightStimulus? sight =
                views is not null
                && target.HitSpots is { } spots
                && views.TryGetValue(spots, out var view)
                && (!perceiver.IsCivilian || target.Perceived.CanBeSeenByCivilian)
                    ? view
                    : null;
            UpdateEntry(
                entry,
                perceiver,
                isFelt ? new TouchStimulus(target.Perceived.Transform.Position, Runner.SimulationTime) : null,
                sight,
                canHear ? target.Sound : null,
                deltaTime,
                target.Concealment
            );
        }
    }

    private void UpdateEntry(
        PerceptionEntry entry,
        Perceiver perceiver,
        in TouchStimulus? touch,
        in SightStimulus? sight,
        in AudioStimulus? sound,
        float deltaTime,
        float concealment
    )
    {
        var before = entry.Awareness;
        var awareness = before;
        // While no sense reports anything the entry keeps its old stimuli. Once one does they are
        // cleared, and a rate of 0 or less then leaves the list empty and lets awareness fade.
        if (touch is not null || sight is not null || sound is not null)
        {
            entry.ClearStimuli();
            var rate = perceiver.GetAwarenessRateScalar(before);
            if (rate > 0)
            {
                if (touch is { } bump)
                {
                    awareness = 1;
                    entry.AddStimulus(bump);
                }

                if (sight is { } view)
                {
                    // Concealment divides the gain, so a value of 2 makes noticing by sight take
                    // twice as long.
                    awareness += _disableSightAwareness
                        ? 0
                        : GetSightGain(perceiver, view) * rate * deltaTime / concealment;
                    entry.AddStimulus(view);
                }

                // Comes last, since Hear compares the awareness reached so far with the limit for
                // harmless sounds.
                if (sound is { } noise)
                {
                    Hear(entry, perceiver, noise, ref awareness, rate * deltaTime);
                }
            }
        }

        // Fades only in a step that brought no rise. The setter keeps the result within 0 and 1.
        entry.Awareness = awareness > before ? awareness : awareness - Config.AwarenessDegradationRate * deltaTime;
    }

    /// <summary>A second.</summary>
    private float GetSightGain(Perceiver perceiver, in SightStimulus view)
    {
        var config = Config;
        if (view.TimeStamp + config.SightStimulusValidDuration < Runner.SimulationTime)
        {
            return 0;
        }

        // Distances are compared squared, so half of the greatest distance is read at 0.25 on the
        // curve. A detection time of 2 seconds then gives a gain of 0.5.
        var farthest = config.SightDetectionMaxDistance * config.SightDetectionMaxDistance;
        return 1
            / GetDetectionTime(
                config.SightDistanceDetectionCurve,
                view.DistanceInfo.Distance2 / farthest,
                config.SightDetectionTime * perceiver.SightDetectionTimeScalar
            );
    }

    private void Hear(
        PerceptionEntry entry,
        Perceiver perceiver,
        in AudioStimulus noise,
        ref float awareness,
        float seconds
    )
    {
        // A reference into the entry, not a copy: AddAudioStimulus marks a new sound in it, and
        // CheckMuffling later stores its result there.
        ref var detail = ref entry.GetAudioStimulusDetail();
        if (!_disableHearAwareness)
        {
            entry.AddAudioStimulus(noise);
        }

        // The limit is tested before the gain, so a harmless sound still adds at 0.6 but not above
        // it.
        if (
            noise.IsValid(Runner.SimulationTime, Config.AudioStimulusValidDuration)
            && (noise.IsAlertingStimulus || awareness <= MostAwarenessOfHarmlessSounds)
        )
        {
            awareness = noise.IsImmediateAlert ? 1 : awareness + seconds * GetHearingGain(ref detail, perceiver, noise);
        }

        // Read after the gain, as GetHearingGain may just have renewed IsMuffled.
        if (noise.CausesFear && !detail.IsMuffled)
        {
            entry.AddFearStimulus(noise);
        }
    }

    /// <summary>A second.</summary>
    private float GetHearingGain(ref AudioStimulusDetail detail, Perceiver perceiver, in AudioStimulus noise)
    {
        var (config, way) = (Config, noise.WorldPosition - perceiver.Transform.Position);
        var distance = way.Length();
        if (distance >= config.AudioDetectionMaxDistance)
        {
            return 0;
        }

        if (!perceiver.IsInLoudMode)
        {
            CheckMuffling(ref detail, perceiver, noise, way);
        }

        // With a greatest distance of 30, a sound at 22 metres counts as 23 if clear and as 32 if
        // muffled, which is out of range. In loud mode walls do not matter.
        distance += !perceiver.IsInLoudMode && detail.IsMuffled ? MuffleConstant : ClearSoundDistance;
        return distance > config.AudioDetectionMaxDistance
            ? 0
            : noise.NoiseLevel
                / GetDetectionTime(
                    config.AudioDistanceDetectionCurve,
                    distance / config.AudioDetectionMaxDistance,
                    config.AudioDetectionTime
                )
                / perceiver.AudioDetectionTimeScalar;
    }

    /// <summary>Takes a ray, and so is done again only for a new sound from another direction.</summary>
    private void CheckMuffling(ref AudioStimulusDetail detail, Perceiver perceiver, in AudioStimulus noise, Vector3 way)
    {
        // DirectionToStimulus starts at zero, so until a first check a sound within 2 metres
        // counts as clear without a ray. If only the distance is too small the flag stays set, and
        // a later call can still check.
        if (
            !detail.RequiresAudioMuffleCheck
            || Vector3.DistanceSquared(detail.DirectionToStimulus, way)
                <= MoveBeforeNextMuffleCheck * MoveBeforeNextMuffleCheck
        )
        {
            return;
        }

        var (ear, source) = (perceiver.Transform.Position + Ear, noise.WorldPosition + Source);
        // Height is tested first and can save the ray. The ear is offset 1 metre higher than the
        // source, so a sound is muffled by height from more than 3.5 metres above the perceiver or
        // more than 1.5 below.
        detail.IsMuffled =
            Math.Abs(source.Y - ear.Y) > FloorHeight
            || Application.Physics.Linecast(ear, source, LayerMaskCache.AIAudioRaycastLayerMask);
        (detail.RequiresAudioMuffleCheck, detail.DirectionToStimulus) = (false, way);
    }

    /// <summary>
    /// Stays above 0, since the callers divide by it.
    /// </summary>
    private static float GetDetectionTime(Curve curve, float shareOfRange, float seconds) =>
        Math.Max(float.Epsilon, curve.Evaluate(Scalars.Clamp01(shareOfRange)) * seconds);

    private SightStimulus? GetView(Perceiver perceiver, Perceived target) =>
        perceiver.CanSee && target.CanBeSeen
            ? _sightEngine.GetSeerLatestStimulusForTarget(perceiver.Seer!, target.LineOfSightHitSpotRoot!)
            : null;

    private bool Feels(Perceiver perceiver, Perceived target) =>
        (target.CanBeFelt && perceiver.IsWithinTouch(target.Collider!))
        || (perceiver.CanFeelShots && perceiver.HasBeenShotRecentlyBy(target));

    /// <summary>
    /// What UpdatePerceiver needs of a target, read once. Where a sense cannot notice the target
    /// its field is null, and the test for that sense fails.
    /// </summary>
    private readonly struct TargetOfFrame(Perceived target)
    {
        public readonly Perceived Perceived = target;
        public readonly Bounds? Body = target.CanBeFelt ? target.Collider!.Bounds : null;
        public readonly AudioStimulus? Sound = target.CanBeHeard
            ? target.NoiseProducer!.LatestAudioStimulusProduced
            : null;

        /// <summary>Null if it cannot be seen.</summary>
        public readonly LineOfSightHitSpotRoot? HitSpots = target.CanBeSeen ? target.LineOfSightHitSpotRoot : null;
        public readonly float Concealment = target.GetConcealmentStatMultiplier();
    }
}
