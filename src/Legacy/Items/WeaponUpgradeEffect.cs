namespace Legacy.Items;

public enum WeaponUpgradeEffect
{
    None = 0,
    Accuracy = 1,
    Damage = 2,

    /// <summary>Adds rounds; all others multiply.</summary>
    Magazine = 3,
    RateOfFire = 4,
    Silencer = 5,

    /// <summary>Works on the rate of fire, too.</summary>
    ReloadSpeed = 6,
}
