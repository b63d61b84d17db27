using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Lets the character's components write into its controller, and then steps or shows that.</summary>
[TickAfter(typeof(CharacterInput))]
[TickBefore(typeof(NetworkCharacter), typeof(HitboxManager))]
public sealed class KCCHandler : SimulationBehaviour
{
    [AutoGet]
    internal NetworkCharacter _kcc = null!;

    private IProcessEarlyFixedInput[] _fixedProcessors = [];
    private IProcessEarlyRenderInput[] _renderProcessors = [];

    protected override void Awake()
    {
        _fixedProcessors = [.. SceneObject.GetAll<IProcessEarlyFixedInput>()];
        _renderProcessors = [.. SceneObject.GetAll<IProcessEarlyRenderInput>()];
        _kcc.IsManual = true;
    }

    protected override void Tick()
    {
        foreach (var processor in _fixedProcessors)
        {
            processor.ProcessEarlyFixedInput();
        }

        _kcc.ManualFixedUpdate();
    }

    // With the outputs, so that whoever renders finds the character where this frame shows it.
    protected override void PublishOutputs()
    {
        if (HasInputAuthority)
        {
            foreach (var processor in _renderProcessors)
            {
                processor.ProcessEarlyRenderInput();
            }
        }

        _kcc.ManualRenderUpdate();
    }
}
