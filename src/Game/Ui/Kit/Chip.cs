using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>A word on a small plate of its own colour: a rarity, a difficulty, a state.</summary>
public sealed class Chip : Component
{
    [Serialized]
    internal Graphic[] _parts = [];

    [field: Serialized]
    public LocaliseText Label { get; internal set; } = null!;

    public Color Color
    {
        get => _parts[0].Color;
        set
        {
            foreach (var part in _parts)
            {
                part.Color = value;
            }
        }
    }
}
