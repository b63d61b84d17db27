using Legacy.Brains.Nodes;

namespace Legacy.Brains;

/// <summary>May be written by the one node that has locked it.</summary>
public class Resource<T> : ResourceRead<T>
{
    private INode? m_LockedBy;

    public bool IsLocked => m_LockedBy is not null;

    public bool IsLockedBy(INode? inOwner) => m_LockedBy == inOwner;

    /// <summary>Locking it again changes nothing; one unlock frees it.</summary>
    public bool TryToLock(INode? inOwner)
    {
        m_LockedBy ??= inOwner;
        return inOwner is not null && IsLockedBy(inOwner);
    }

    public void Unlock(INode? inOwner)
    {
        Check(inOwner);
        m_LockedBy = null;
    }

    public void TryToUnlock(INode? inOwner)
    {
        if (IsLocked && IsLockedBy(inOwner))
        {
            Unlock(inOwner);
        }
    }

    /// <summary>Tells the listeners if it is another value.</summary>
    public void SetValue(T? inValue, INode? inOwner)
    {
        Check(inOwner);
        var isSame = EqualityComparer<T?>.Default.Equals(m_Value, inValue);
        m_Value = inValue;
        if (!isSame)
        {
            ForceUpdate();
        }
    }

    /// <summary>Locks it only for that. True also if somebody else has locked it at that value.</summary>
    public bool TryToSetResourceTo(T? inValue, INode? inOwner)
    {
        if (EqualityComparer<T?>.Default.Equals(m_Value, inValue))
        {
            return true;
        }

        if (!TryToLock(inOwner))
        {
            return false;
        }

        SetValue(inValue, inOwner);
        Unlock(inOwner);
        return true;
    }

    protected void Free() => m_LockedBy = null;

    private void Check(INode? owner)
    {
        if (!IsLocked)
        {
            throw new InvalidOperationException("Resource is not locked!");
        }

        if (!IsLockedBy(owner))
        {
            throw new InvalidOperationException($"Resource is not locked by this owner! [{owner}]");
        }
    }
}
