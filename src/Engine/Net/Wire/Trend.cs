using System.Runtime.CompilerServices;

namespace Engine.Net;

/// <summary>Three versions of an object's words that both sides have, and where they lead.</summary>
internal readonly ref struct Trend(
    ReadOnlySpan<int> earliest,
    ReadOnlySpan<int> earlier,
    ReadOnlySpan<int> known,
    Extrapolation extrapolation
)
{
    private readonly ReadOnlySpan<int> _earliest = earliest;

    public ReadOnlySpan<int> Earlier { get; } = earlier;
    public ReadOnlySpan<int> Known { get; } = known;

    /// <inheritdoc cref="StateHistory.ChangeOfPart"/>
    public ReadOnlySpan<int> ChangeOfPart { get; init; }

    /// <summary>The earlier version's tick.</summary>
    public int RestSince { get; init; }

    /// <summary>For an object of which nothing is known.</summary>
    public static Trend Blank(int size) =>
        new(WordDelta.Zeros(size), WordDelta.Zeros(size), WordDelta.Zeros(size), default);

    /// <summary>Whether 64 words are the same in the earlier version, the known one and the newest, without a look at them.</summary>
    public bool IsAtRest(int part) => part < ChangeOfPart.Length && ChangeOfPart[part] <= RestSince;

    /// <summary>Of a word that was moving: whether it changed only once, and so is expected to stay.</summary>
    public bool HasLeapt(int index) => Earlier[index] == _earliest[index];

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int Expect(int index) =>
        Known[index] + extrapolation.Continue(Earlier[index] - _earliest[index], Known[index] - Earlier[index]);
}
