namespace Engine.Scenes;

/// <summary>Moves a component's updates before (negative) or after (positive) those of others, which have 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
