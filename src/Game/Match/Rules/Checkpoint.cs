using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Once the crew has come so far, it no longer loses when nobody stands: all start again from here.</summary>
public sealed class Checkpoint : SimulationBehaviour
{
    [AutoGet]
    internal NoHeisterRemainingMatchEndCondition _defeat = null!;

    [Serialized]
    internal int _completedObjectives;

    /// <summary>Where they start, and which way they look.</summary>
    [Serialized]
    internal Transform _place = null!;

    [Serialized]
    internal float _delay = 3;

    [Inject]
    private LevelObjectiveDirector _director = null!;

    private readonly List<Respawner> _crew = [];
    private float _fallenFor;

    public Transform Place => _place;

    public bool IsReached => _director.GetModel().CompleteObjectiveCount.Value >= _completedObjectives;

    protected override void Tick()
    {
        if (!HasStateAuthority || !IsReached || !_defeat.IsCrewDown())
        {
            _fallenFor = 0;
            return;
        }

        _fallenFor += Runner.DeltaTime;
        if (_fallenFor < _delay)
        {
            return;
        }

        foreach (var member in Runner.GetAllBehaviours(_crew))
        {
            member.RequestRespawn();
        }

        _crew.Clear();
    }
}
