namespace Engine.Content;

/// <summary>
/// Marks a field that content sets: it is baked, loaded, and copied into every instance of a template. On a class it
/// lets that class and its heirs be stored although they have no such field.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public class SerializedAttribute : Attribute;
