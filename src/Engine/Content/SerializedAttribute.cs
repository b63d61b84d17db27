namespace Engine.Content;

/// <summary>Marks a field that content sets: it is baked, loaded, and copied into every instance of a template.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SerializedAttribute : Attribute;
