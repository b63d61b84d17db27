namespace Engine.Input;

/// <summary>A control that works an action, whose value it multiplies by <paramref name="Scale"/>.</summary>
public readonly record struct Binding(int ActionId, Control Control, float Scale = 1, bool IsEnabled = true);
