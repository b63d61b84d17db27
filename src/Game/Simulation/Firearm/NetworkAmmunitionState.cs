namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>The rounds of one firearm. An inventory of -1 is unlimited.</summary>
public record struct NetworkAmmunitionState(byte AmmoInMagazine, int AmmoInInventory);
