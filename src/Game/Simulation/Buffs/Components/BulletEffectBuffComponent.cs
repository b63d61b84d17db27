using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Gives its bearer's bullets an effect. It is not counted: the first such buff to end takes it away.</summary>
public sealed class BulletEffectBuffComponent : AttachedBuffComponent
{
    [Serialized]
    internal BulletDamageEffects _bulletDamageEffects;

    protected override void Attach(BuffReceiver bearer)
    {
        if (HasStateAuthority)
        {
            bearer.FirearmSimulator?.BulletDamageEffects |= _bulletDamageEffects;
        }
    }

    protected override void Detach(BuffReceiver bearer)
    {
        if (HasStateAuthority)
        {
            bearer.FirearmSimulator?.BulletDamageEffects &= ~_bulletDamageEffects;
        }
    }
}
