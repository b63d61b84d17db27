namespace Engine.Content;

/// <summary>An asset or a template that can be loaded by a key.</summary>
/// <param name="Address">Such as "Localisation/en.txt".</param>
/// <param name="Guid">32 hexadecimal digits; it stays as long as the address does.</param>
/// <param name="Type">The full name of the asset's class, or of <see cref="Scenes.SceneObject"/>.</param>
/// <param name="Package">Where it is stored.</param>
public sealed record CatalogueEntry(string Address, string Guid, string Type, string Package);
