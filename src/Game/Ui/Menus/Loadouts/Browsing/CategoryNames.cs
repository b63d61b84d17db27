using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

internal static class CategoryNames
{
    /// <summary>The key of a category is its name. That of one belongs to the pictures' quality, which is another word.</summary>
    public static LocalisationKey Of<TCategory>(TCategory category)
        where TCategory : struct, Enum => category is BodyArmourCategory.Medium ? "MediumArmour" : $"{category}";
}
