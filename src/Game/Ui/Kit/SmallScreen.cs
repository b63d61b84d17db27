using Engine;
using Engine.Time;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Whether the window is so low that menus show larger widgets and fewer of them.</summary>
public sealed class SmallScreen
{
    private const float LeastHeight = 600;

    private readonly Application _application = Application.Current;

    public SmallScreen()
    {
        IsOn = IsWindowLow;
        _application.Loop.On(FramePhase.DeviceEvents, Follow);
    }

    public event Action? Changed;

    public bool IsOn { get; private set; }

    private bool IsWindowLow => _application.Device.ScreenSize.Y < LeastHeight;

    private void Follow()
    {
        if (IsOn != IsWindowLow)
        {
            IsOn = !IsOn;
            Changed?.Invoke();
        }
    }
}
