using static Legacy.Characters.DestructionDefs;

namespace Legacy.Characters;

/// <summary>Takes damage and force, and tells of them. It is destroyed once, until it is restarted.</summary>
public abstract class ObjectStatusTemplate<T_HitInfo, T_Brain> : ObjectStatusBase
    where T_HitInfo : HitInfoTemplate<T_Brain>
    where T_Brain : class
{
    /// <param name="inDamage">In points of health.</param>
    /// <param name="inDamageType">Decides whether the shields help.</param>
    /// <param name="inHitInfo">Null if nothing has hit it.</param>
    /// <param name="inIsTransfered">Whether another object has passed it on.</param>
    public virtual void DoDamage(float inDamage, DamageType inDamageType, T_HitInfo? inHitInfo, bool inIsTransfered)
    {
        var before = (m_HP, m_SP);
        RemoveHealth(inDamageType == DamageType.ArmorShredding ? inDamage : RemoveShield(inDamage));
        TransferDamage(inDamage, inDamageType, inHitInfo);
        SendDamageEvents((m_HP, m_SP) == before ? 0 : inDamage, inDamageType, inHitInfo, inIsTransfered);
        DieIfSpent(inDamageType, inHitInfo);
    }

    /// <summary>Goes to a health as if a script had done the damage.</summary>
    public void SetHPDoDamage(float inHP)
    {
        var damage = m_HP - inHP;
        m_HP = inHP;
        SendDamageEvents(damage, DamageType.Script, null, false);
        TransferDamage(damage, DamageType.Script, null);
        DieIfSpent(DamageType.Script, null);
    }

    public virtual void ApplyForce(Vector3 inForce, T_HitInfo? inHitInfo, bool inIsTransfered)
    {
        SendForceEvents(inForce, inHitInfo, inIsTransfered);
        TransferForce(inForce, inHitInfo);
    }

    /// <summary>Passes it on to what hangs together with this.</summary>
    protected abstract void TransferDamage(float inDamage, DamageType inDamageType, T_HitInfo? inHitInfo);

    protected abstract void TransferForce(Vector3 inForce, T_HitInfo? inHitInfo);

    protected abstract void SendDamageEvents(
        float inDamage,
        DamageType inDamageType,
        T_HitInfo? inHitInfo,
        bool inIsTransfered
    );

    protected abstract void SendForceEvents(Vector3 inForce, T_HitInfo? inHitInfo, bool inIsTransfered);

    protected abstract void SendDestructionEvents(float inHP, DamageType inDamageType, T_HitInfo? inHitInfo);

    protected virtual void HandleDeath(float inHP, DamageType inDamageType, T_HitInfo? inHitInfo)
    {
        if (!IsDeath)
        {
            IsDeath = true;
            SendDestructionEvents(inHP, inDamageType, inHitInfo);
        }
    }

    private void DieIfSpent(DamageType type, T_HitInfo? hit)
    {
        if (m_HP <= 0)
        {
            HandleDeath(m_HP, type, hit);
        }
    }
}
