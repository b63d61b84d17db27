namespace Legacy.Characters;

public enum AbilityClass
{
    Special = 0,

    /// <summary>Belongs to one character.</summary>
    Class = 1,
    General = 2,
    Weapon = 3,
    Unknown = 4,
}
