namespace Engine.Input;

/// <summary>Text that was copied. This one is the application's own; a window puts the system's in its place.</summary>
public class Clipboard
{
    public virtual string Text { get; set; } = "";
}
