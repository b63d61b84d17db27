/*
 * Watches the Hit flag in the entity's state and shows the effect of a burst once, in the first
 * LateUpdate that finds it set. Nothing here sets the flag or does harm: Grenade, for one, sets it
 * and then hurts or blinds by itself.
 */
using Engine.Content;
using Engine.Mathematics;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Schema;
using static Legacy.Effects.SoundParticleTable;

namespace Legacy.Arcade.Match;

/// <summary>Shows that something has gone off, to all who are near enough to see it go.</summary>
internal sealed class BurstWhenHit : EntityListener
{
    [Serialized]
    internal bool _isFlash;

    private bool _hasBurst;

    private bool IsHit => Entity.State is IB_ProjectileState { Hit: true } or IB_ProjectileStateSimple { Hit: true };

    protected override void LateUpdate()
    {
        if (_hasBurst || !IsHit)
        {
            return;
        }

        // Hit stays set, so without this the effect would start again each frame.
        _hasBurst = true;
        var damage = _isFlash ? DestructionDefs.DamageType.Electric : DestructionDefs.DamageType.Explosion;
        HitEffects.Instance?.Show(
            _isFlash ? Material.Glass : Material.Default,
            damage,
            Transform.Position + new Vector3(0, 0.2f, 0),
            Quaternion.LookRotation(Vector3.UnitY),
            doDecal: false
        );
    }
}
