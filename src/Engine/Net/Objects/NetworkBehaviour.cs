using System.Runtime.CompilerServices;
using Engine.Content;

namespace Engine.Net;

/// <summary>
/// A behaviour with <see cref="NetworkedAttribute">networked</see> properties. While it is in no scene they are the
/// values that every instance begins with; in a scene they exist from its spawning to its despawning.
/// </summary>
public abstract class NetworkBehaviour : SimulationBehaviour
{
    /// <summary>For generated code, which hides it with the layout of each derived type.</summary>
    protected static readonly StateLayout DeclaredLayout = StateLayout.Empty;

    [Serialized]
    internal int[] _initialState = [];

    // Its object's words while it is spawned.
    private int[]? _words;

    public virtual StateLayout Layout => DeclaredLayout;

    /// <summary>Where its slice begins in its object's words.</summary>
    internal int WordOffset { get; set; }

    internal void Bind(int[] words)
    {
        _words = words;
        _initialState.CopyTo(words.AsSpan(WordOffset, Layout.Size));
    }

    internal void Unbind() => _words = null;

    internal ReadOnlySpan<int> Words(int offset) => ReadState(offset);

    internal ReadOnlySpan<int> PreviousWords(int offset) => ReadPreviousState(offset);

    internal Span<int> EditWords(int offset) => WriteState(offset);

    /// <summary>For generated code: the words from a property's offset on.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected ReadOnlySpan<int> ReadState(int offset) =>
        _words is { } words ? new ReadOnlySpan<int>(words)[(WordOffset + offset)..] : InitialState(offset);

    /// <inheritdoc cref="ReadState"/>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    protected Span<int> WriteState(int offset)
    {
        if (_words is not { } words)
        {
            return InitialState(offset);
        }

        Object.NoteWrite();
        return words.AsSpan(WordOffset + offset);
    }

    /// <inheritdoc cref="ReadState"/>
    protected ReadOnlySpan<int> ReadPreviousState(int offset) =>
        _words is not null && Object.IsAnnouncing
            ? Object.Previous.AsSpan(WordOffset + offset)
            : throw new InvalidOperationException($"The previous state of {this} exists only in its change methods.");

    /// <inheritdoc cref="ReadState"/>
    protected WordBlend BlendState(int offset) =>
        _words is null ? throw NotSpawned() : Object.Blend().Skip(WordOffset + offset);

    private Span<int> InitialState(int offset)
    {
        if (SceneObject?.Scene is not null)
        {
            throw NotSpawned();
        }

        Array.Resize(ref _initialState, Layout.Size);
        return _initialState.AsSpan(offset);
    }

    private InvalidOperationException NotSpawned() =>
        new($"The networked state of {this} exists only while it is spawned.");
}
