using Engine.Scenes;

namespace Legacy.Texts;

/// <summary>A component whose words have to follow the language.</summary>
public interface ILocalized
{
    void OnLocalize();
}

public static class Localizing
{
    /// <summary>Has every component of an object and of all below it read its words again.</summary>
    public static void Localize(this SceneObject root) =>
        root.GetAllInChildren<ILocalized>(includeInactive: true).ForEach(localized => localized.OnLocalize());
}
