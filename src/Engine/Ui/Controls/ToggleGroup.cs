using Engine.Content;
using Engine.Scenes;

namespace Engine.Ui;

/// <summary>Of the toggles below it, at most one is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a click may switch off the one that is on.</summary>
    [field: Serialized]
    public bool AllowsNone { get; set; }
}
