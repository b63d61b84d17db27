using Engine.Content;
using Engine.Scenes;

namespace Legacy.Arcade;

/// <summary>Lines of glowing letters that may change at any time. The gallery cuts them; a test just reads them.</summary>
public sealed class Sign : Component
{
    [Serialized]
    internal string _text = "";

    public event Action? Changed;

    /// <summary>The height of a capital, in metres.</summary>
    [field: Serialized]
    public float LetterHeight { get; set; } = 0.1f;

    /// <summary>0xRRGGBB.</summary>
    [field: Serialized]
    public uint Color { get; set; } = 0xFFFFFF;

    public string Text
    {
        get => _text;
        set
        {
            if (_text != value)
            {
                _text = value;
                Changed?.Invoke();
            }
        }
    }
}
