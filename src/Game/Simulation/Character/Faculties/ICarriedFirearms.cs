namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The firearms of a character's loadout, of which one is equipped.</summary>
public interface ICarriedFirearms
{
    /// <summary>Rounds in the equipped firearm.</summary>
    int AmmoInMagazine { get; }

    /// <summary>Its rounds in reserve; -1 is unlimited.</summary>
    int AmmoInInventory { get; }

    /// <summary>Metres a second that the equipped firearm's sprint is animated for; null until its assets are there.</summary>
    float? SprintAnimationVelocity { get; }

    void IncrementFirearmIndex();
}
