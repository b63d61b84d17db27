using Engine.Desktop;
using Engine.Time;
using Support;

namespace Crews;

/// <summary>What the player sees meanwhile, as pictures in a folder.</summary>
internal sealed class Film : IDisposable
{
    private readonly TestMatch _match;
    private readonly string _folder;
    private readonly float _seconds;
    private readonly DesktopHost _screen;
    private int _ticks;

    /// <param name="match">A running one.</param>
    /// <param name="folder">Each picture is named after its second.</param>
    /// <param name="seconds">Between two pictures.</param>
    public Film(TestMatch match, string folder, float seconds)
    {
        (_match, _folder, _seconds) = (match, folder, seconds);
        Directory.CreateDirectory(folder);
        _screen = new(match.Host.Application, new() { IsOffscreen = true, Size = (800, 450) });
    }

    /// <summary>To be called in every tick.</summary>
    public void Roll()
    {
        if (++_ticks % (int)(_seconds * TickLoop.Rate) != 0)
        {
            return;
        }

        // What a picture shows builds on the frame before.
        _screen.Step(TickLoop.Seconds / 8);
        _screen.Step(TickLoop.Seconds / 8);
        _screen.TakePicture().SavePng(Path.Combine(_folder, $"{_ticks / TickLoop.Rate:000}.png"));
    }

    public void Dispose() => _screen.Dispose();
}
