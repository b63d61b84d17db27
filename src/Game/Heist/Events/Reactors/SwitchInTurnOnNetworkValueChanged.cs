using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Stages a moment: once the count has moved, things come and go one after the other, for all at once. Who joins late, or has
/// heard nothing for a while, finds it as far as it has come for the others.
/// </summary>
public sealed partial class SwitchInTurnOnNetworkValueChanged : NetworkBehaviour, IHandleNetworkValueChanges
{
    /// <summary>In the order of their seconds.</summary>
    [Serialized]
    internal Step[] _steps = [];

    private int _next;

    /// <summary>In simulation time; 0 until then.</summary>
    [Networked]
    private partial float Beginning { get; set; }

    private float Elapsed =>
        (HasStateAuthority ? Runner.SimulationRenderTime : Runner.InterpolationRenderTime) - Beginning;

    public void OnNetworkValueChanged(NetworkedGenericGameEventTracker tracker)
    {
        if (HasStateAuthority && Beginning == 0)
        {
            Beginning = Runner.SimulationTime;
        }
    }

    protected override void Render()
    {
        if (Beginning == 0)
        {
            return;
        }

        for (; _next < _steps.Length && _steps[_next].Seconds <= Elapsed; _next++)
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
