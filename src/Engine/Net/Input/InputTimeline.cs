namespace Engine.Net;

/// <summary>One player's inputs for the ticks around the present.</summary>
internal sealed class InputTimeline
{
    public const int Length = 64;

    private readonly NetworkInput[] _inputs = [.. Enumerable.Range(0, Length).Select(_ => new NetworkInput())];

    public NetworkInput? Find(int tick) =>
        _inputs[tick & (Length - 1)] is var input && input.Tick == tick ? input : null;

    /// <summary>An empty input for the tick, in place of one long past.</summary>
    public NetworkInput Begin(int tick)
    {
        var input = _inputs[tick & (Length - 1)];
        input.Reset(tick);
        return input;
    }
}
