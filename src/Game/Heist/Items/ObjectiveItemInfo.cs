using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Heist;

[Serializable]
public sealed class ObjectiveItemInfo
{
    /// <summary>The key of its name.</summary>
    public string Name { get; init; } = "";
    public Sprite? Sprite { get; init; }
}
