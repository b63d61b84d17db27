using Engine.Content;

namespace Engine.Audio;

/// <summary>A sound in 16 bits, mono or stereo, at a rate of its own: dull sounds need only a low one.</summary>
public sealed class AudioClip : DataAsset, ISerializationHooks
{
    /// <summary>All of the left channel, then all of the right.</summary>
    [Serialized]
    internal short[] _samples = [];

    /// <summary>Stored in place of the samples by a clip that is compressed.</summary>
    [Serialized]
    internal ClipCode? _code;

    /// <summary>What one step of a sample is worth. Every clip uses all 16 bits, however quiet or loud it is.</summary>
    [Serialized]
    internal float _step;

    private Lazy<short[]>? _decoded;

    [field: Serialized]
    public int Channels { get; private init; } = 1;

    [field: Serialized]
    public int SampleRate { get; private init; } = AudioWorld.SampleRate;

    /// <summary>Samples in each channel.</summary>
    public int Frames => (_code?._surprises.Length ?? _samples.Length) / Channels;

    /// <summary>Seconds at pitch 1.</summary>
    public float Length => (float)ExactLength;

    /// <summary><see cref="Length"/> exact to the sample, for scheduling one clip after another.</summary>
    public double ExactLength => Frames / (double)SampleRate;

    /// <summary>A sample, where 1 is full scale.</summary>
    public float this[int frame, int channel = 0] => Channel(channel)[frame] * _step;

    public static AudioClip Mono(string name, ReadOnlySpan<float> samples, int sampleRate = AudioWorld.SampleRate) =>
        Pack(name, samples, channels: 1, sampleRate);

    public static AudioClip Stereo(
        string name,
        ReadOnlySpan<float> left,
        ReadOnlySpan<float> right,
        int sampleRate = AudioWorld.SampleRate
    ) =>
        left.Length == right.Length
            ? Pack(name, [.. left, .. right], channels: 2, sampleRate)
            : throw new ArgumentException($"The channels of {name} have {left.Length} and {right.Length} samples.");

    /// <summary>A copy that takes about a third of the room in a package, and differs by less than can be heard.</summary>
    public AudioClip Compressed() =>
        new()
        {
            Name = Name,
            Channels = Channels,
            SampleRate = SampleRate,
            _step = _step,
            _code = _code ?? ClipCode.Of(_samples),
        };

    // Now, so that it is not left to the audio thread; elsewhere, so that it does not hold up the load. The baker plays none.
    void ISerializationHooks.OnAfterLoad()
    {
        if (_code is not null && Application.CurrentOrNull is { Audio.DecodesAhead: true })
        {
            ThreadPool.QueueUserWorkItem(
                static decoded => _ = decoded.Value,
                _decoded = new(_code.Decode),
                preferLocal: false
            );
        }
    }

    internal ReadOnlySpan<short> Channel(int channel) =>
        (_code is null ? _samples : (_decoded ??= new(_code.Decode)).Value).AsSpan(channel * Frames, Frames);

    private static AudioClip Pack(string name, ReadOnlySpan<float> samples, int channels, int sampleRate)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(sampleRate);
        var peak = 1e-9f;
        foreach (var sample in samples)
        {
            peak = Math.Max(peak, Math.Abs(sample));
        }

        if (!float.IsFinite(peak))
        {
            throw new ArgumentException($"{name} has a sample that is infinite or no number.");
        }

        var step = peak / short.MaxValue;
        var packed = new short[samples.Length];
        for (var i = 0; i < packed.Length; i++)
        {
            packed[i] = (short)MathF.Round(samples[i] / step);
        }

        return new AudioClip
        {
            Name = name,
            Channels = channels,
            SampleRate = sampleRate,
            _samples = packed,
            _step = step,
        };
    }
}
