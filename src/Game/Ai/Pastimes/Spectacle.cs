using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A moment of the heist that nobody in its surroundings can overlook. By itself it alarms nobody.</summary>
public sealed class Spectacle : SimulationBehaviour, IHandleNetworkValueChanges
{
    /// <summary>Metres that people go towards it.</summary>
    public const float Steps = 2;

    /// <summary>Whoever is in here then.</summary>
    [Serialized]
    internal Bounds _surroundings;

    /// <summary>Seconds until there is something to see.</summary>
    [Serialized]
    internal float _delay;

    private float? _beginning;

    public bool IsSeenFrom(Vector3 place) =>
        _beginning is { } time && Runner.SimulationTime >= time && _surroundings.Contains(place);

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker) =>
        _beginning ??= Runner.SimulationTime + _delay;
}
