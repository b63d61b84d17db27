namespace Legacy.Items;

// The rounds in the magazine, and those in reserve.
public sealed partial class WeaponItem
{
    private const int Endless = short.MaxValue;

    private bool m_InfiniteAmmo;
    private int m_previousTotalAmmo;
    private int m_AmmoCount;
    private int m_TotalAmmoCount;

    public event Action<int>? OnAmmoCountInWeaponChanged;
    public event Action<int>? OnTotalAmmoCountChanged;

    /// <summary>With the number of rounds that went into the magazine.</summary>
    public event Action<WeaponItem, int>? OnWeaponReloaded;
    public event Action<WeaponItem>? OnWeaponReloadingStarted;

    /// <summary>With whether it was interrupted.</summary>
    public event Action<WeaponItem, bool>? OnWeaponReloadingStopped;

    public int AmmoCount
    {
        get => m_AmmoCount;
        set
        {
            m_AmmoCount = value;
            OnAmmoCountInWeaponChanged?.Invoke(value);
        }
    }

    /// <summary>Stays as it is while ammunition is endless.</summary>
    public int TotalAmmoCount
    {
        get => m_TotalAmmoCount;
        set
        {
            if (!m_InfiniteAmmo)
            {
                m_TotalAmmoCount = Math.Clamp(value, 0, Math.Max((int)MaxAmmo, 0));
                OnTotalAmmoCountChanged?.Invoke(m_TotalAmmoCount);
            }
        }
    }

    public float MagazineRatio => (float)m_AmmoCount / MagazineCapacity;

    public void SetInfiniteAmmo()
    {
        if (!m_InfiniteAmmo)
        {
            (m_InfiniteAmmo, m_previousTotalAmmo, m_TotalAmmoCount) = (true, m_TotalAmmoCount, Endless);
        }
    }

    public void RemoveInfiniteAmmo()
    {
        if (m_InfiniteAmmo)
        {
            (m_InfiniteAmmo, m_TotalAmmoCount) = (false, m_previousTotalAmmo);
        }
    }

    public bool CanReload(int inMinimalCount) => m_AmmoCount < MagazineCapacity && m_TotalAmmoCount >= inMinimalCount;

    public void RefillAmmo()
    {
        AmmoCount = MagazineCapacity;
        TotalAmmoCount = MaxAmmo;
    }

    /// <summary>Adds a share of all that can be carried.</summary>
    public void FillExtraAmmo(float inMultiplier) => TotalAmmoCount = m_TotalAmmoCount + (int)(MaxAmmo * inMultiplier);

    public void FillExtraAmmoAndMagazine(float inMultiplier)
    {
        AmmoCount = MagazineCapacity;
        FillExtraAmmo(inMultiplier);
    }

    /// <summary>Fills the magazine; small weapons do so without using up their reserve.</summary>
    /// <param name="inCount">The most rounds to move, if it is above 0.</param>
    public void ReloadWeapon(int inCount)
    {
        if (m_AmmoCount >= MagazineCapacity || m_TotalAmmoCount == 0)
        {
            return;
        }

        var limit = inCount > 0 ? Math.Min(inCount, (int)MaxAmmo) : MaxAmmo;
        var moved = Math.Min(Math.Min(MagazineCapacity - m_AmmoCount, limit), m_TotalAmmoCount);
        if (moved > 0 && WeaponDefs.GetWeaponSlot(WeaponID) != WeaponDefs.WeaponSlot.Small)
        {
            TotalAmmoCount = m_TotalAmmoCount - moved;
        }

        OnTotalAmmoCountChanged?.Invoke(m_TotalAmmoCount);
        AmmoCount = m_AmmoCount + moved;
        OnWeaponReloaded?.Invoke(this, moved);
    }

    public void ReloadingStarted() => OnWeaponReloadingStarted?.Invoke(this);

    public void ReloadingStopped(bool inWasInterrupted) => OnWeaponReloadingStopped?.Invoke(this, inWasInterrupted);
}
