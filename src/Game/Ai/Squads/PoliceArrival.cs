using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Tells every peer of a squad that comes in here: whoever hears it knows from where to expect them.</summary>
public sealed partial class PoliceArrival : NetworkBehaviour
{
    /// <summary>There for a while each time, such as a car's light and noise.</summary>
    [Serialized]
    internal SceneObject _sign = null!;

    [Serialized]
    internal float _seconds = 10;

    private float _endTime;

    [Networked(nameof(OnIsShownChanged))]
    public partial bool IsShown { get; private set; }

    protected override void Awake() => _sign.IsActive = false;

    protected override void OnTriggerEnter(Collider other)
    {
        if (
            this.HasValidObject()
            && HasStateAuthority
            && other.SceneObject.GetInParents<AiAgent>() is { } visitor
            && visitor.SceneObject.Get<TeamOwner>() is { } side
            && side.HasValidObject()
            && side.Team == NetworkTeamId.Cops
            // Whoever leaves comes past here, too.
            && visitor.TeamResources.DespawnPoint is null
        )
        {
            (IsShown, _endTime) = (true, Runner.SimulationTime + _seconds);
        }
    }

    protected override void Tick()
    {
        if (HasStateAuthority && IsShown && Runner.SimulationTime >= _endTime)
        {
            IsShown = false;
        }
    }

    private void OnIsShownChanged() => _sign.IsActive = IsShown;
}
