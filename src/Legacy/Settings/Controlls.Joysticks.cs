using Engine;
using Engine.Input;

namespace Legacy.Settings;

// Which gamepad is there, and which bindings suit it.
public sealed partial class Controlls
{
    /// <summary>A fingerprint reader that passes for a gamepad.</summary>
    private const string FalseJoystick = "uinput-fpc";

    public event Action? OnJoystickDisconnected;
    public event Action<string>? OnJoystickConnected;

    /// <summary>A part of a gamepad's name, and the resource with its bindings. The first that fits counts.</summary>
    public OrderedDictionary<string, string> m_JoystickProfiles { get; } =
        new()
        {
            ["Default"] = "DefaultControls",
            ["DefaultPC"] = "DefaultPC",
            ["NVIDIA Corporation NVIDIA Controller"] = "NvidiaControls",
            ["IOS"] = "IosControls",
        };

    public bool JoystickConnected { get; private set; }

    /// <summary>Also that of one that has been pulled out.</summary>
    public string? CurrentJoystickName { get; private set; }

    /// <summary>To be called again and again: follows a change of gamepad, unless the bindings are the player's own.</summary>
    public void JoystickUpdater()
    {
        if (!ControlsChanged && DetectJoystick() && !ControlsChanged)
        {
            LoadDefaultControls();
        }
    }

    /// <summary>Whether another gamepad is there than at the last call.</summary>
    public bool DetectJoystick()
    {
        var names = Application.Current.Input.Gamepads.ToArray().Select(gamepad => gamepad.Name).ToList();
        names.Remove(FalseJoystick);
        var name = names.FirstOrDefault() ?? "";
        if (name.Length == 0 ? !JoystickConnected : JoystickConnected && name == CurrentJoystickName)
        {
            return false;
        }

        JoystickConnected = name.Length > 0;
        CurrentJoystickName = JoystickConnected ? name : CurrentJoystickName;
        try
        {
            if (JoystickConnected)
            {
                OnJoystickConnected?.Invoke(name);
            }
            else
            {
                OnJoystickDisconnected?.Invoke();
            }
        }
        catch (Exception exception)
        {
            Application.Current.Log.Exception(exception);
        }

        return true;
    }

    public string GetJoystickProfile()
    {
        DetectJoystick();
        var profile = JoystickConnected
            ? m_JoystickProfiles.FirstOrDefault(profile => CurrentJoystickName!.Contains(profile.Key)).Value
            : null;
        return profile ?? (SystemInformation.IsMobile ? "DefaultControls" : "DefaultControlsPC");
    }
}
