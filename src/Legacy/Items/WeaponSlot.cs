namespace Legacy.Items;

/// <summary>Holds the weapon of one size.</summary>
public sealed class WeaponSlot
{
    public WeaponItem? Weapon { get; set; }

    public void Reset() => Weapon = null;
}
