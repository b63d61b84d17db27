using Engine.Content;
using Engine.Net;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Has the authority move a cycler on to its next state when something enters its trigger.</summary>
public sealed class SwitchStateOnTrigger : NetworkBehaviour
{
    [Serialized]
    internal TestAnimationCycler _testAnimationCycler = null!;

    protected override void OnTriggerEnter(Collider other)
    {
        if (HasStateAuthority)
        {
            _testAnimationCycler.NextState();
        }
    }
}
