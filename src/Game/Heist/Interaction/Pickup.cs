using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Something that leaves the level once it has been taken: in the next tick, so that all its handlers still run.</summary>
public abstract class Pickup : NetworkBehaviour
{
    protected bool IsUsedUp { get; set; }

    protected override void Tick()
    {
        if (IsUsedUp && HasStateAuthority)
        {
            IsUsedUp = false;
            Runner.Despawn(Object);
        }
    }
}
