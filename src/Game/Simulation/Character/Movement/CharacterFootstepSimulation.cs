using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Makes steps of the distance that a character walks, and a landing of its fall: for players' ears and guards'.</summary>
[TickAfter(typeof(CharacterMovement))]
public sealed class CharacterFootstepSimulation : SimulationBehaviour
{
    [AutoGet]
    internal CharacterMovement _characterMovement = null!;

    [AutoGet]
    internal IFootstepNoise? _agentNoiseProducer;

    [Serialized]
    internal float _stepEveryXMeters = 2;

    /// <summary>Seconds of free fall. It lands when it comes this near the ground again.</summary>
    [Serialized]
    internal float _estimateTimeToGroundedThreshold = 2;

    private List<Footstep> _gathered = new(5);
    private List<Footstep> _published = new(5);
    private float _distanceTravelled;
    private bool _wasFalling;

    public RenderOutput GetRenderOutput() => new(_published);

    protected override void Spawned() => (_distanceTravelled, _wasFalling) = (0, false);

    protected override void Tick()
    {
        if (Runner.IsResimulation)
        {
            return;
        }

        if (_characterMovement.IsGroundedWithGracePeriod)
        {
            _distanceTravelled += _characterMovement.LateralDistanceTravelledThisTick;
            if (_distanceTravelled >= _stepEveryXMeters)
            {
                _distanceTravelled -= _stepEveryXMeters;
                Report(FootStepType.Step);
            }
        }

        var estimate = _characterMovement.EstimatedTimeUntilGrounded;
        _wasFalling |= estimate > _estimateTimeToGroundedThreshold;
        if (_wasFalling && estimate < _estimateTimeToGroundedThreshold)
        {
            _wasFalling = false;
            Report(FootStepType.Land);
        }
    }

    protected override void PublishOutputs()
    {
        (_published, _gathered) = (_gathered, _published);
        _gathered.Clear();
    }

    private void Report(FootStepType stepType)
    {
        _gathered.Add(new Footstep(stepType));
        _agentNoiseProducer?.FootstepProduced(stepType, Runner.SimulationTime);
    }

    /// <summary>Each step is in exactly one frame's list, however many ticks a frame has.</summary>
    public readonly record struct RenderOutput(List<Footstep> FootstepsThisFrame);
}
