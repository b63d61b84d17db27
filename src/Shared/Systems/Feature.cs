namespace RadazUvodarIderezi.Shared.Systems;

public enum Feature
{
    LoadoutCustomization,
    TesselPass,
}
