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

    private readonly Application _application;
    private readonly float[] _buffer = new float[2 * 1024];
    private readonly AudioRenderer _renderer;
    private readonly IDisposable _watch;
    private GCHandle<Loudspeakers> _self;
    private SDL_AudioStream* _stream;
    private volatile Exception? _failure;

    public Loudspeakers(Application application)
    {
        _application = application;
        _renderer = application.Audio.Connect();
        _self = new GCHandle<Loudspeakers>(this);
        _watch = application.Loop.On(FramePhase.DeviceEvents, ReportFailure);

        // Ten milliseconds; SDL's usual twenty are felt between a click and its shot.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 2,
            freq = AudioWorld.SampleRate,
        };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            _stream = SDL_OpenAudioDeviceStream(
                SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK,
                &format,
                &OnSamplesWanted,
                GCHandle<Loudspeakers>.ToIntPtr(_self)
            );
        }

        if (_stream == null || !SDL_ResumeAudioStreamDevice(_stream))
        {
            application.Log.Warning($"There is no sound device ({SDL_GetError()}); the game stays silent.");
            Dispose();
        }
    }

    public void Dispose()
    {
        if (!_self.IsAllocated)
        {
            return;
        }

        // This waits for a callback that is under way.
        SDL_DestroyAudioStream(_stream);
        _self.Dispose();
        _watch.Dispose();
        _application.Audio.Disconnect();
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

    private void ReportFailure()
    {
        if (_failure is { } failure)
        {
            _application.Log.Error($"Mixing failed, so the game is silent from here on: {failure}");
            Dispose();
        }
    }
}
