using Engine.Scenes;

namespace Gallery.Arcade;

/// <summary>Brings files one after another, so that there is something to wait for.</summary>
internal sealed class SlowLine : Component
{
    private const float SecondsPerFile = 0.25f;

    private readonly Queue<TaskCompletionSource> _waiting = [];
    private float _nextAt;

    public required Func<string, Task<byte[]>> Read { get; init; }

    public bool HasBrought { get; private set; }

    public async Task<byte[]> ReadAsync(string path)
    {
        var turn = new TaskCompletionSource();
        _waiting.Enqueue(turn);
        await turn.Task;
        return await Read(path);
    }

    protected override void Update()
    {
        if (Clock.Time >= _nextAt && _waiting.TryDequeue(out var turn))
        {
            (_nextAt, HasBrought) = (Clock.Time + SecondsPerFile, true);
            turn.SetResult();
        }
    }
}
