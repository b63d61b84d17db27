using Engine.Scenes;

namespace Engine.Content;

/// <summary>Authored data that lives outside any scene and is shared by whoever refers to it: a mesh, a table.</summary>
public abstract class DataAsset : EngineObject
{
    [Serialized]
    internal string _name = "";

    public override string Name
    {
        get => _name;
        set => _name = value;
    }
}
