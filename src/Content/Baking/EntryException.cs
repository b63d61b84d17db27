using Engine.Content;

namespace Content.Baking;

/// <summary>An entry has failed. Those that need it fail with this same exception, so that it is reported once.</summary>
internal sealed class EntryException(string entry, Exception cause)
    : ContentException(
        $"The entry '{entry}' cannot be built: {(cause is ContentException ? cause.Message : cause)}",
        cause
    );
