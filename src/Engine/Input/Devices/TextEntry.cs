using Engine.Mathematics;

namespace Engine.Input;

/// <summary>Writing with the system's help. What is written arrives among <see cref="InputState.Strokes"/>.</summary>
public sealed class TextEntry
{
    internal TextEntry() { }

    /// <summary>Whether a field takes text. Meanwhile keys trigger no mapped actions.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The field in pixels from the lower left, for an input method to put its choices beside it.</summary>
    public Rect Area { get; private set; }

    /// <summary>What an input method is putting together: shown at the caret, not yet written.</summary>
    public string Composition { get; internal set; } = "";

    /// <summary>The caret within <see cref="Composition"/>, in characters.</summary>
    public int CompositionCaret { get; internal set; }

    /// <summary>Starts taking text, or moves the area.</summary>
    public void Begin(Rect area) => (IsActive, Area) = (true, area);

    public void End() => (IsActive, Composition, CompositionCaret) = (false, "", 0);
}
