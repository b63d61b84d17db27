using Content.Simulation;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Support;

/// <summary>Guards who stand still, and things for them to notice, in a place where a session runs.</summary>
public sealed class WatchedPlace
{
    private readonly Scope _scope;

    /// <param name="characters">A <see cref="CharacterScope"/>.</param>
    public WatchedPlace(Scope characters)
    {
        Perceptions = Application
            .Current.Scenes.Create("Perceptions")
            .Add(new PerceptionController { _perceptionConfigAsset = Senses.Perception.Value });
        _scope = characters.BuildChild("Watched", builder => builder.RegisterInstance(Perceptions));
        _scope.Inject(Perceptions);
    }

    public PerceptionController Perceptions { get; }

    /// <summary>He has the eyes of the game's guards.</summary>
    public Perceiver AddGuard(Pose place)
    {
        var guard = new SceneObject("Guard");
        guard.Add<Gaze>();
        var eyes = guard.AddChild("Eyes").Transform;
        eyes.LocalPosition = new(0, 1.6f, 0);
        var perceiver = Bring(Senses.AddPerceiver(guard, Senses.Eyes.Guard, eyes), place);
        perceiver.StartPerceiving();
        return perceiver;
    }

    /// <summary>As tall as a man, with four points to be seen by.</summary>
    public Perceived AddTarget(Pose place)
    {
        var target = new SceneObject("Target");
        foreach (var height in (float[])[0.3f, 0.9f, 1.3f, 1.7f])
        {
            var spot = target.AddChild("Spot");
            spot.Transform.LocalPosition = new(0, height, 0);
            spot.Add<LineOfSightHitSpot>();
        }

        target.Add<LineOfSightHitSpotRoot>();
        target.Add<Noise>();
        var perceived = Bring(target.Add<Perceived>(), place);
        perceived.StartPerceptionOfMe();
        return perceived;
    }

    /// <summary>An empty one if he has never thought of it.</summary>
    public PerceptionEntry EntryOf(Perceiver guard, Perceived target) =>
        Perceptions.TryGetPerceptions(guard, out var known) && known.TryGetValue(target, out var entry) ? entry : new();

    /// <summary>Lets the target make a sound like this one, there and now.</summary>
    public void Make(Perceived source, AudioStimulus sound) =>
        source.SceneObject.Require<Noise>().LatestAudioStimulusProduced = sound with
        {
            WorldPosition = source.Transform.Position,
            TimeStamp = Perceptions.Runner.SimulationTime,
        };

    private T Bring<T>(T component, Pose place)
        where T : Component
    {
        component.SceneObject.Add(new SphereCollider { Radius = 0.3f });
        component.SceneObject.Add<SmartInjectionRoot>().SceneObject.FinishEditing();
        var brought = _scope.Instantiate(component.SceneObject);
        brought.Transform.Pose = place;
        return brought.Require<T>();
    }

    private sealed class Noise : Component, IProduceNoise
    {
        public AudioStimulus? LatestAudioStimulusProduced { get; set; }
    }

    private sealed class Gaze : Component, IProvideForwardDirectionForVolumeSensor
    {
        public Vector3 ForwardDirectionForVolumeSensor => Transform.Forward;
    }
}
