using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using Engine.Time;
using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Plays an application on the system's default device, and follows that when the player changes it.</summary>
internal sealed unsafe class Loudspeakers : IDisposable
{
    private const int FrameBytes = 2 * sizeof(float);

    /// <summary>The system takes a moment to make a device that has just come its default.</summary>
    private const double SecondsToSettle = 0.5;

    private readonly Application _application;
    private readonly float[] _buffer = new float[2 * 1024];
    private readonly IDisposable _watch;
    private GCHandle<Loudspeakers> _self;
    private AudioRenderer _renderer = null!;
    private SDL_AudioStream* _stream;
    private double _nextAttempt = double.PositiveInfinity;
    private volatile Exception? _failure;

    public Loudspeakers(Application application)
    {
        _application = application;
        _self = new GCHandle<Loudspeakers>(this);
        _watch = application.Loop.On(FramePhase.DeviceEvents, Watch);

        // Ten milliseconds; SDL's usual twenty are felt between a click and its shot.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !TryOpen())
        {
            application.Log.Warning($"There is no sound device ({SDL_GetError()}); the game stays silent without one.");
        }
    }

    public void Handle(in SDL_Event happening)
    {
        if (happening.Type == SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED && _stream == null)
        {
            _nextAttempt = _application.Clock.UnscaledTime + SecondsToSettle;
        }
    }

    public void Dispose()
    {
        if (_self.IsAllocated)
        {
            Close();
            _self.Dispose();
            _watch.Dispose();
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnSamplesWanted(nint self, SDL_AudioStream* stream, int bytes, int totalBytes)
    {
        var speakers = GCHandle<Loudspeakers>.FromIntPtr(self).Target;
        try
        {
            speakers.Supply(stream, (bytes + FrameBytes - 1) / FrameBytes);
        }
        catch (Exception exception)
        {
            // Nothing may be thrown into native code; the main thread reports it.
            speakers._failure = exception;
        }
    }

    private void Supply(SDL_AudioStream* stream, int frames)
    {
        fixed (float* samples = _buffer)
        {
            while (frames > 0)
            {
                var count = Math.Min(frames, _buffer.Length / 2);
                _renderer.Render(_buffer.AsSpan(0, 2 * count));
                SDL_PutAudioStreamData(stream, (nint)samples, count * FrameBytes);
                frames -= count;
            }
        }
    }

    private bool TryOpen()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = AudioWorld.SampleRate,
        };
        _renderer = _application.Audio.Connect();
        _stream = SDL_OpenAudioDeviceStream(
            SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK,
            &format,
            &OnSamplesWanted,
            GCHandle<Loudspeakers>.ToIntPtr(_self)
        );
        if (_stream != null && SDL_ResumeAudioStreamDevice(_stream))
        {
            return true;
        }

        Close();
        return false;
    }

    private void Close()
    {
        // This waits for a callback that is under way.
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        _application.Audio.Disconnect();
    }

    private void Watch()
    {
        if (_failure is { } failure)
        {
            _application.Log.Error($"Mixing failed, so the game is silent from here on: {failure}");
            Dispose();
        }
        else if (_application.Clock.UnscaledTime >= _nextAttempt)
        {
            _nextAttempt = double.PositiveInfinity;
            TryOpen();
        }
    }
}
