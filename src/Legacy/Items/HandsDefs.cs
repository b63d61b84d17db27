using Legacy.Characters;

namespace Legacy.Items;

public static class HandsDefs
{
    public const string FPV_HANDS_NAME_PREFIX = "FPV_Hands_";

    public enum HandsType
    {
        BareHands = 0,
        Suit = 1,
        Jacket = 2,
        PH1 = 3,
    }

    /// <summary>The name of a character's hands, such as "Tavrin_Suit".</summary>
    public static string GetHandsForCharacter(PlayerDefs.PlayerCharacter inCharacter, HandsType inHandsType) =>
        $"{inCharacter}_{inHandsType}";
}
