namespace RadazUvodarIderezi.Shared.Inventory;

public static class DistrictExtensions
{
    /// <summary>The districts from the first up to and including this one.</summary>
    public static List<District> GetAllLowerDistricts(this District district) =>
        [.. Enum.GetValues<District>().TakeWhile(lower => lower <= district)];
}
