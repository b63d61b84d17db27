using Content.Baking;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using static RadazUvodarIderezi.Scripts.Ai.VolumeSensor;

namespace Content.Simulation;

/// <summary>What characters see, hear and feel, and how soon that makes them sure.</summary>
[Package("Characters")]
internal static class Senses
{
    /// <summary>A doubt buys time: whoever hears that he is suspected can still step back.</summary>
    public static readonly Curve Doubting = Curve.Linear((0, 1), (0.5f, 1), (0.55f, 0.5f), (1, 0.5f));

    /// <summary>A glance costs half a second, however short. Times grow with the square of the distance.</summary>
    public static Entry<PerceptionConfigAsset> Perception { get; } =
        new(() =>
            new()
            {
                PerceptionConfig = new(
                    AwarenessDegradationRate: 0.1f,
                    SightStimulusValidDuration: 0.5f,
                    SightDistanceDetectionCurve: Curve.Linear(
                        (0, 0.25f),
                        (0.0625f, 0.6f),
                        (0.25f, 1),
                        (0.5625f, 1.6f),
                        (1, 2.4f)
                    ),
                    SightDetectionTime: 2.6f,
                    SightDetectionMaxDistance: 20,
                    AudioStimulusValidDuration: 0.4f,
                    AudioDistanceDetectionCurve: Curve.Linear((0, 0.4f), (0.5f, 1.2f), (1, 3)),
                    AudioDetectionTime: 1.2f,
                    AudioDetectionMaxDistance: 14
                ),
            }
        );

    /// <summary>For an armed body with a mind. Who shows head and spine shows half of himself.</summary>
    public static void AddTo(SceneObject body, Eyes eyes)
    {
        var parts = body.GetAllInChildren<Hitbox>().ToDictionary(hitbox => hitbox.SceneObject.Name);
        var spots = body.AddChild("HitSpots");
        foreach (var part in (string[])["Head", "Spine", "Hips", "LeftShin"])
        {
            spots.AddChild(part).Add(new LineOfSightHitSpot { _hitbox = parts[part] });
        }

        body.Add<LineOfSightHitSpotRoot>();
        body.Add<AgentNoiseProducer>();
        AddPerceiver(body, eyes, parts["Head"].Transform);
        body.Add<Perceived>();
    }

    /// <summary>For whatever only watches, too.</summary>
    public static Perceiver AddPerceiver(SceneObject body, Eyes eyes, Transform origin)
    {
        body.Add(
            new VolumeSensor
            {
                _mainFOV = eyes.Main,
                _secondMainFOV = eyes.Second,
                _sixthSenseFOV = eyes.Beside,
            }
        );
        body.Add(new LineOfSightSensor { _raycastOrigin = origin, _minimumVisibility = eyes.LeastVisibility });
        body.Add<Seer>();
        return body.Add(
            new Perceiver
            {
                _canHear = true,
                _canFeel = true,
                _awarenessRateCurve = Doubting,
            }
        );
    }

    /// <param name="Beside">Where somebody is felt to stand, except right behind.</param>
    /// <param name="LeastVisibility">The share of a body that has to show.</param>
    public sealed record Eyes(VolumeDefine Main, VolumeDefine Second, VolumeDefine Beside, float LeastVisibility)
    {
        /// <summary>If he made do with less, he would fire at whatever hides the spine, at which all aim.</summary>
        public static readonly Eyes Fighter = new(new(45, 110), new(25, 170), new(3, 270), 0.5f);

        /// <summary>Nobody walks past him at arm's length, or stands at his back.</summary>
        public static readonly Eyes Officer = Fighter with { Beside = new(5, 360) };

        public static readonly Eyes Guard = new(new(18, 90), new(8, 150), new(1.5f, 270), 0.5f);
        public static readonly Eyes Civilian = new(new(12, 90), new(6, 150), default, 0.5f);
    }
}
