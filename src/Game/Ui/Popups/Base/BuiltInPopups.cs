using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The popup templates that are there without loading, because they report that loading fails.</summary>
public sealed class BuiltInPopups : DataAsset
{
    [Serialized]
    internal SceneObject[] _templates = [];

    public SceneObject? Find(string name) => Array.Find(_templates, template => template.Name == name);
}
