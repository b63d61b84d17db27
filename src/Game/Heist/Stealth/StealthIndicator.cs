using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Tells a heister who is most aware of him, and how much.</summary>
public sealed partial class StealthIndicator : NetworkBehaviour
{
    /// <summary>A change that is worth telling.</summary>
    public const float AwarenessToleranceToSwitch = 0.05f;

    private readonly Dictionary<Perceiver, float> _awarenessOfMeLookup = new(4);

    [AutoGet]
    internal TeamOwner _teamOwner = null!;

    [AutoGet]
    internal Perceived _perceived = null!;

    /// <summary>Below this, nobody is.</summary>
    [Serialized]
    internal float _visibilityTolerance = 0.055f;

    [Inject(Optional = true)]
    private PerceptionController? _perceptionController;

    private HeistAlertnessIndicator? _theAlerted;
    private RenderOutput _renderOutput;

    /// <summary>0 to 1.</summary>
    [Networked]
    public partial float PercentAwareOfMe { get; private set; }

    [Networked(nameof(MostAwareIdChanged))]
    public partial NetworkId IdOfWhoIsAwareMeMost { get; private set; }

    public RenderOutput GetRenderOutput() => _renderOutput;

    protected override void Spawned() => (_theAlerted, _renderOutput) = (null, default);

    protected override void Tick()
    {
        if (
            !HasStateAuthority
            || _teamOwner.Team.Id < NetworkTeamId.MinimumCustomTeamId
            || _perceptionController is null
        )
        {
            return;
        }

        _perceptionController.PopulateAwarenessOfTarget(_perceived, _awarenessOfMeLookup);
        var (who, most) = ((Perceiver?)null, -1f);
        foreach (var (perceiver, awareness) in _awarenessOfMeLookup)
        {
            (who, most) = awareness > most ? (perceiver, awareness) : (who, most);
        }

        if (who?.Object is not { IsValid: true } mostAware)
        {
            (PercentAwareOfMe, IdOfWhoIsAwareMeMost) = (0, default);
        }
        else if (
            mostAware.Id != IdOfWhoIsAwareMeMost
            || Math.Abs(PercentAwareOfMe - most) >= AwarenessToleranceToSwitch
        )
        {
            (PercentAwareOfMe, IdOfWhoIsAwareMeMost) =
                most < _visibilityTolerance ? (0, default) : (most, mostAware.Id);
        }
    }

    protected override void PublishOutputs() =>
        _renderOutput =
            _theAlerted?.HasValidObject() == true
                ? new(
                    PercentAwareOfMe,
                    _theAlerted is { Alerted: true, AlertedByOthers: false },
                    _theAlerted.Transform.Position
                )
                : default;

    private void MostAwareIdChanged() =>
        _theAlerted = IdOfWhoIsAwareMeMost.IsValid
            ? Runner.FindBehaviour<HeistAlertnessIndicator>(IdOfWhoIsAwareMeMost)
            : null;

    public readonly record struct RenderOutput(float AwarenessLevel, bool Alerted, Vector3 AgentLocation);
}
