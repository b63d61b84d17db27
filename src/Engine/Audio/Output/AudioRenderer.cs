namespace Engine.Audio;

/// <summary>The audio thread's half of the mixer: turns the latest orders into samples. It never locks or allocates.</summary>
public sealed class AudioRenderer
{
    internal const int BlockFrames = 256;

    /// <summary>Room for a full list of orders while the one before it fades out.</summary>
    private const int MostVoices = 2 * VoiceOrders.Capacity;

    private readonly Voice[] _voices = [.. Enumerable.Range(0, MostVoices).Select(_ => new Voice())];
    private readonly long[] _voiceIds = new long[MostVoices];
    private readonly MixBlock _block = new();
    private readonly Limiter _limiter = new();
    private int _voiceCount;
    private long _framesRendered;

    internal AudioRenderer(long now) => _framesRendered = now;

    internal VoiceOrders Orders { get; } = new();

    internal long FramesRendered => Volatile.Read(ref _framesRendered);

    /// <summary>Fills a buffer with the next frames, left and right in turn, and moves the audio clock past them.</summary>
    public void Render(Span<float> stereo)
    {
        while (stereo.Length >= 2)
        {
            var frames = Math.Min(stereo.Length / 2, BlockFrames);
            if (Orders.TryTake(out var orders))
            {
                Follow(orders);
            }

            Mix(frames);
            _limiter.Apply(_block.Left.AsSpan(0, frames), _block.Right.AsSpan(0, frames), stereo);
            Volatile.Write(ref _framesRendered, _framesRendered + frames);
            stereo = stereo[(2 * frames)..];
        }
    }

    private void Follow(ReadOnlySpan<VoiceOrder> orders)
    {
        Span<bool> isOrdered = stackalloc bool[MostVoices];
        foreach (ref readonly var order in orders)
        {
            var place = _voiceIds.AsSpan(0, _voiceCount).IndexOf(order.Id);
            if (place >= 0)
            {
                _voices[place].Follow(order);
                isOrdered[place] = true;
            }
            else if (_voiceCount < MostVoices)
            {
                _voices[_voiceCount].Begin(order, _framesRendered);
                (_voiceIds[_voiceCount], isOrdered[_voiceCount]) = (order.Id, true);
                _voiceCount++;
            }
        }

        for (var i = 0; i < _voiceCount; i++)
        {
            if (!isOrdered[i])
            {
                _voices[i].Dismiss(_framesRendered);
            }
        }
    }

    private void Mix(int frames)
    {
        _block.Clear();
        for (var i = _voiceCount - 1; i >= 0; i--)
        {
            var voice = _voices[i];
            voice.Mix(_block, _framesRendered, frames);

            // A voice that has ended stays while it is ordered, or the next order would start it again.
            if (voice.IsDismissed && voice.HasEnded)
            {
                var last = --_voiceCount;
                (_voices[i], _voices[last], _voiceIds[i]) = (_voices[last], voice, _voiceIds[last]);
                voice.Clear();
            }
        }
    }
}
