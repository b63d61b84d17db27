/*
 * Keeps numbers and textures in two separate dictionaries, so one name can stand in both. Floats
 * and colours are stored as vectors, and their setters go through SetVector. Changes made through
 * the methods raise Version, even if the value stays the same; writing to the dictionaries
 * directly does not.
 */
using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>Values by name: those of a material, or those with which one renderer overrides its materials.</summary>
public sealed class PropertyBlock
{
    [Serialized]
    internal Dictionary<string, Vector4> _values = [];

    [Serialized]
    internal Dictionary<string, Texture> _textures = [];

    public bool IsEmpty => _values.Count == 0 && _textures.Count == 0;
    public int Version { get; private set; }

    public bool Has(string name) => _values.ContainsKey(name) || _textures.ContainsKey(name);

    public Vector4 GetVector(string name, Vector4 fallback = default) => _values.GetValueOrDefault(name, fallback);

    /// <summary>
    /// Reads X alone, so a colour stored under the name gives its red.
    /// </summary>
    public float GetFloat(string name, float fallback = 0) => GetVector(name, new Vector4(fallback)).X;

    /// <summary>White if it has not been set.</summary>
    public Color GetColor(string name) => Color.From(GetVector(name, Vector4.One));

    public Texture? GetTexture(string name) => _textures.GetValueOrDefault(name);

    public void SetVector(string name, Vector4 value)
    {
        _values[name] = value;
        Version++;
    }

    public void SetFloat(string name, float value) => SetVector(name, new Vector4(value, 0, 0, 0));

    public void SetColor(string name, Color color) => SetVector(name, color.ToVector());

    public void SetTexture(string name, Texture? texture)
    {
        Version++;
        if (texture is null)
        {
            // Null removes the entry instead of being stored, so it no longer counts for Has or
            // IsEmpty.
            _textures.Remove(name);
            return;
        }

        _textures[name] = texture;
    }

    public void Clear()
    {
        _values.Clear();
        _textures.Clear();
        Version++;
    }

    /// <summary>Takes over all that <paramref name="other"/> has, and keeps the rest.</summary>
    public void Overlay(PropertyBlock other)
    {
        foreach (var (name, value) in other._values)
        {
            _values[name] = value;
        }

        // An unset texture has no entry in the other block, so overlaying cannot clear one here.
        foreach (var (name, texture) in other._textures)
        {
            _textures[name] = texture;
        }

        // Rises once for the whole merge, even if the other block is empty.
        Version++;
    }
}
