using Content.Simulation;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Game.Tests.Ai;

/// <summary>A quiet house with guards who stand still, and things for them to notice.</summary>
internal sealed class SensesRoom : IDisposable
{
    private readonly Arena _arena = new();
    private readonly Scope _scope;

    public SensesRoom()
    {
        Perceptions = Application
            .Current.Scenes.Create("Perceptions")
            .Add(new PerceptionController { _perceptionConfigAsset = Senses.Perception.Value });
        _scope = _arena
            .ScopeOf(_arena.Session.Host)
            .BuildChild("House", builder => builder.RegisterInstance(Perceptions));
        _scope.Inject(Perceptions);
        _arena.Session.Step(2);
    }

    public PerceptionController Perceptions { get; }

    public GlobalHeistAlertness Alertness => _arena.Match.SceneObject.Require<GlobalHeistAlertness>();

    /// <summary>He looks along z, with the eyes of the game's guards.</summary>
    public Perceiver AddGuard(Vector3 place = default)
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
    public Perceived AddTarget(Vector3 place)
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

    public float Now => _arena.Session.Host.Runner.SimulationTime;

    public PerceptionEntry EntryOf(Perceiver guard, Perceived target) =>
        Perceptions.TryGetPerceptions(guard, out var known) && known.TryGetValue(target, out var entry) ? entry : new();

    public float AwarenessOf(Perceiver guard, Perceived target) => EntryOf(guard, target).Awareness;

    /// <summary>A sound like this one, there and now.</summary>
    public void Make(Perceived source, AudioStimulus sound) =>
        source.SceneObject.Require<Noise>().LatestAudioStimulusProduced = sound with
        {
            WorldPosition = source.Transform.Position,
            TimeStamp = Now,
        };

    public void Pass(float seconds) => _arena.Session.Pass(seconds);

    /// <summary>How long it takes until he is more aware than that.</summary>
    public float SecondsUntil(Perceiver guard, Perceived target, float awareness, float atMost = 30)
    {
        var start = Now;
        while (AwarenessOf(guard, target) <= awareness && Now - start < atMost)
        {
            _arena.Session.Step();
        }

        return Now - start;
    }

    public void Dispose() => _arena.Dispose();

    private T Bring<T>(T component, Vector3 place)
        where T : Component
    {
        component.SceneObject.Add(new SphereCollider { Radius = 0.3f });
        component.SceneObject.Add<SmartInjectionRoot>().SceneObject.FinishEditing();
        var brought = _scope.Instantiate(component.SceneObject);
        brought.Transform.Position = place;
        return brought.Require<T>();
    }

    /// <summary>A sound for others to hear.</summary>
    public sealed class Noise : Component, IProduceNoise
    {
        public AudioStimulus? LatestAudioStimulusProduced { get; set; }
    }

    private sealed class Gaze : Component, IProvideForwardDirectionForVolumeSensor
    {
        public Vector3 ForwardDirectionForVolumeSensor => Transform.Forward;
    }
}
