namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>The parts of the city, in the order in which they are unlocked.</summary>
public enum District
{
    WestEnd,
    Downtown,
    FoggyBottom,
    Shaw,
    Georgetown,
    PennQuarter,
    FederalTriangle,
    Airport,
    None,
}
