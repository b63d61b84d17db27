using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Hides bad words of all languages. Whether it is asked is the player's setting.</summary>
public sealed class ProfanityFilterFacade : ICensorText
{
    public string CensorText(string text) => BadWords.Censor(text);
}
