/*
 * Shows a target's health on a sign, and after its destruction plays an explosion effect and
 * restores it two seconds later. The base class keeps the health, and the overrides here fill in
 * its hooks. Those for forces and for passing damage on are empty.
 */
using Engine.Async;
using Engine.Content;
using Legacy.Arcade.Match;
using Legacy.Characters;
using Legacy.Effects;
using static Legacy.Characters.DestructionDefs;

namespace Legacy.Arcade;

/// <summary>Shows its health on a sign, and is new a while after it has been destroyed.</summary>
public sealed class RangeTarget : ObjectStatusTemplate<HitInfoTemplate<ShootingRange>, ShootingRange>
{
    [Serialized]
    internal Sign _sign = null!;

    /// <summary>
    /// A hit can take more than is left, so the number stops at 0; 12.6 reads 13.
    /// </summary>
    protected override void SendDamageEvents(
        float inDamage,
        DamageType inDamageType,
        HitInfoTemplate<ShootingRange>? inHitInfo,
        bool inIsTransfered
    ) => _sign.Text = $"{Math.Max(0, m_HP):0}";

    protected override void SendDestructionEvents(
        float inHP,
        DamageType inDamageType,
        HitInfoTemplate<ShootingRange>? inHitInfo
    )
    {
        HitEffects.Instance?.Show(
            SoundParticleTable.Material.Metal,
            DamageType.Explosion,
            Transform.Position,
            Transform.Rotation,
            doDecal: false
        );
        // Runs even when there is no HitEffects instance to show the explosion.
        StartRoutine(Renew());
    }

    protected override void TransferDamage(
        float inDamage,
        DamageType inDamageType,
        HitInfoTemplate<ShootingRange>? inHitInfo
    ) { }

    protected override void TransferForce(Vector3 inForce, HitInfoTemplate<ShootingRange>? inHitInfo) { }

    protected override void SendForceEvents(
        Vector3 inForce,
        HitInfoTemplate<ShootingRange>? inHitInfo,
        bool inIsTransfered
    ) { }

    private IEnumerable<Wait> Renew()
    {
        yield return Wait.Seconds(2);
        Restart();
        // Follows Restart in order to read the restored health; otherwise the sign would keep its
        // old number until the next hit.
        _sign.Text = $"{m_HP:0}";
    }
}
