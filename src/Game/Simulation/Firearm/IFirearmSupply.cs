using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>The firearm in a character's hands, as firing needs it.</summary>
public interface IFirearmSupply
{
    /// <summary>Null while none is equipped.</summary>
    ShortId? EquippedFirearmId { get; }

    NetworkAmmunitionState Ammunition { get; set; }

    bool IsCompletelyOutOfAmmo();
}

/// <summary>Makes the character's shots audible to guards.</summary>
public interface IGunfireNoise
{
    void FireProduced(float simulationTime);
}
