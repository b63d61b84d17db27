namespace Engine.Net;

/// <summary>The words of one networked collection: as they are, or, read-only, as they were before a change.</summary>
public readonly struct StateSlice(NetworkBehaviour owner, int offset, bool isPrevious = false)
{
    internal bool IsNone => owner is null;

    internal NetworkRunner? Runner => owner.Runner;

    internal ReadOnlySpan<int> Words => isPrevious ? owner.PreviousWords(offset) : owner.Words(offset);

    internal Span<int> Edit() =>
        isPrevious
            ? throw new InvalidOperationException("The previous state can only be read.")
            : owner.EditWords(offset);
}
