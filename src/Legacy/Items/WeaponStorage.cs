namespace Legacy.Items;

/// <summary>The weapons that one carries and has not at hand.</summary>
public sealed class WeaponStorage() : ItemStorage("WeaponStorage")
{
    public WeaponItem? GetWeapon(WeaponDefs.WeaponID inId) =>
        m_Items.OfType<WeaponItem>().FirstOrDefault(weapon => weapon.WeaponID == inId);
}
