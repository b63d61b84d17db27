using Engine;

namespace Legacy.Texts;

/// <summary>The texts that are shown, found by key.</summary>
public static class TextBase
{
    /// <summary>Always a text: a key that has none gives itself, with a dollar sign before it.</summary>
    public static string GetRaw(string inKey)
    {
        Application.Current.Log.Warning($"Localized strings for \"{inKey}\" missing");
        return "$" + inKey;
    }
}
