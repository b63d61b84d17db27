using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Marks the root of a template that brings its own baked light.</summary>
public sealed class TemplateLightmapDataRoot : Component;

/// <summary>A note for authoring tools, like those that follow. The game does nothing about them.</summary>
public sealed class DisableInEditor : Component;

public sealed class DisableInStandalone : Component;

public sealed class DisableScriptInEditor : Component
{
    [Serialized]
    internal Component? _scriptToDisable;
}

public sealed class DisableScriptInStandalone : Component
{
    [Serialized]
    internal Component? _scriptToDisable;
}

public sealed class GizmosLinesToChildren : Component
{
    [Serialized]
    internal Color _color;
}

/// <summary>Says that a text names a node of this graph of screens.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class UINodeNameAttribute(string graphName) : Attribute
{
    public string GraphName { get; set; } = graphName;
}
