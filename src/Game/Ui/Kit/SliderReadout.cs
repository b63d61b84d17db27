/*
 * Formats the slider's value in the culture of the interface's language, once on Awake and again
 * at each refresh of the slider.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Writes the value of a slider by a number format such as "0%" or "0°".</summary>
public sealed class SliderReadout : Component
{
    [Serialized]
    internal Slider _slider = null!;

    [Serialized]
    internal Text _text = null!;

    [Serialized]
    internal string _format = "0%";

    protected override void Awake()
    {
        _slider.Refreshed += Write;
        Write();
    }

    private void Write()
    {
        // Formatting on the stack spares a string per change. With "0%", 0.5 becomes 50%; a result
        // over 32 characters would leave the text empty.
        Span<char> characters = stackalloc char[32];
        _slider.Value.TryFormat(characters, out var length, _format, Cultures.Of(Application.Ui.Language));
        _text.SetCharacters(characters[..length]);
    }
}
