using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Stages a moment: once the count has moved, things come and go one after the other, on every peer.</summary>
public sealed partial class SwitchInTurnOnNetworkValueChanged : NetworkBehaviour, IHandleNetworkValueChanges
{
    /// <summary>In the order of their seconds.</summary>
    [Serialized]
    internal Step[] _steps = [];

    private int _next;
    private float? _elapsed;

    /// <summary>In simulation time.</summary>
    [Networked]
    private partial float Beginning { get; set; }

    /// <summary>Who joins late finds it as far as it has come for the others.</summary>
    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (_elapsed is not null)
        {
            return;
        }

        if (HasStateAuthority)
        {
            Beginning = Runner.SimulationTime;
        }

        _elapsed = tracker.IsOldNews ? Runner.SimulationTime - Beginning : 0;
    }

    protected override void Render()
    {
        if (_elapsed is null)
        {
            return;
        }

        _elapsed += Application.Clock.DeltaTime;
        for (; _next < _steps.Length && _steps[_next].Seconds <= _elapsed; _next++)
        {
            // What comes does so before the other goes, so that no frame has neither.
            _steps[_next].Shown?.IsActive = true;
            _steps[_next].Hidden?.IsActive = false;
        }
    }

    [Serializable]
    public sealed class Step
    {
        /// <summary>After the count has moved.</summary>
        public float Seconds;
        public SceneObject? Shown;
        public SceneObject? Hidden;
    }
}
