/*
 * Holds the keys and axes that work one action and tells listeners when they change. The fields
 * carry the bindings as they are stored, while the key and axis properties hide those of gamepads
 * when controllers are switched off. Setting a property raises OnChange; writing a field does not,
 * so code that does so must call FireValueChanged itself. Saving and loading use the fields, so
 * the switch never costs the player a binding.
 */
using Engine.Input;
using Legacy.Data;

namespace Legacy.Settings;

/// <summary>
/// What works an action: a first slot for gamepads, a second one for keyboard and mouse. While controllers are switched
/// off, a gamepad's bindings are kept and read as none.
/// </summary>
public sealed class GameControlDescriptor(ActionControlType type, string localizedName, string localizedGroup)
{
    private const float DeadZone = 0.05f;

    public string m_LocalizedName = localizedName;
    public string m_LocalizedGroup = localizedGroup;
    public ActionControlType m_Type = type;
    public bool m_HiddenFromConfig;
    public bool m_IgnoreConflict;
    public Key m_KeyCode1;
    public Key m_KeyCode2;
    public string? m_JoystickAxis;
    public string? m_JoystickAxis2;

    /// <summary>The axis counts as pressed while its value times this is above 0.</summary>
    public int m_JoyStickAxisMultiplier;
    /// <summary>
    /// The same sign rule for the second slot.
    /// </summary>
    public int m_JoyStickAxisMultiplier2;
    public float m_DeadZone1 = DeadZone;
    public float m_DeadZone2 = DeadZone;
    public float m_Sensitivity1 = 1;
    public float m_Sensitivity2 = 1;

    public delegate void GameControlDelegate(GameControlDescriptor inDescriptor);

    public event GameControlDelegate? OnChange;

    public Key KeyCode1
    {
        get => CheckKeyCodeForEnabledController(m_KeyCode1);
        // On a console a mouse key is stored as None, and the key 23 places after JoystickButton0
        // as JoystickButton3, since 23 % 20 is 3.
        set => Change(ref m_KeyCode1, TranslateCode(value));
    }

    public Key KeyCode2
    {
        get => CheckKeyCodeForEnabledController(m_KeyCode2);
        set => Change(ref m_KeyCode2, TranslateCode(value));
    }

    public string? JoyStickAxis1
    {
        get => ReturnAxisIfControllerEnabled(m_JoystickAxis);
        set => Change(ref m_JoystickAxis, value);
    }

    public string? JoyStickAxis2
    {
        get => ReturnAxisIfControllerEnabled(m_JoystickAxis2);
        set => Change(ref m_JoystickAxis2, value);
    }

    public int JoyStickAxisMultiplier1
    {
        // Needs no check of the controller switch, because the axis it belongs to already reads as
        // null.
        get => m_JoyStickAxisMultiplier;
        set => Change(ref m_JoyStickAxisMultiplier, value);
    }

    public int JoyStickAxisMultiplier2
    {
        get => m_JoyStickAxisMultiplier2;
        set => Change(ref m_JoyStickAxisMultiplier2, value);
    }

    /// <summary>Consoles have no mouse, and do not tell one joystick's buttons from another's.</summary>
    public static Key TranslateCode(Key kc) =>
        !SystemInformation.IsConsole || kc < Key.Mouse0 ? kc
        : kc < Key.JoystickButton0 ? Key.None
        : Key.JoystickButton0 + (kc - Key.JoystickButton0) % KeyNames.ButtonsPerJoystick;

    /// <summary>
    /// Also called from outside when the controller switch flips, as the getters then answer
    /// differently although no field has changed.
    /// </summary>
    public void FireValueChanged() => OnChange?.Invoke(this);

    public void SaveSettings(DataNode holder)
    {
        // Takes the fields and not the properties, which would give None or null for a gamepad
        // while controllers are off and so lose its bindings.
        SaveKey(holder, "m_KeyCode1", m_KeyCode1);
        SaveKey(holder, "m_KeyCode2", m_KeyCode2);
        SaveAxis(holder, "", m_JoystickAxis, m_JoyStickAxisMultiplier, m_DeadZone1, m_Sensitivity1);
        SaveAxis(holder, "2", m_JoystickAxis2, m_JoyStickAxisMultiplier2, m_DeadZone2, m_Sensitivity2);
    }

    /// <summary>Replaces every field, also those that the node lacks.</summary>
    public void LoadSettings(DataNode holder)
    {
        // A missing value arrives as null, which Parse turns into None.
        m_KeyCode1 = TranslateCode(KeyNames.Parse(holder.FindValue("m_KeyCode1")));
        m_KeyCode2 = TranslateCode(KeyNames.Parse(holder.FindValue("m_KeyCode2")));
        m_JoystickAxis = holder.FindValue("m_JoystickAxis");
        m_JoyStickAxisMultiplier = holder.FindIntValue("m_JoystickAxisMultiplier", 0);
        // The fallback is 0, not the 0.05 with which a new descriptor starts.
        m_DeadZone1 = holder.FindFloatValue("m_DeadZone1", 0f);
        m_Sensitivity1 = holder.FindFloatValue("m_Sensitivity1", 1f);
        m_JoystickAxis2 = holder.FindValue("m_JoystickAxis2");
        m_JoyStickAxisMultiplier2 = holder.FindIntValue("m_JoystickAxisMultiplier2", 0);
        m_DeadZone2 = holder.FindFloatValue("m_DeadZone2", 0f);
        m_Sensitivity2 = holder.FindFloatValue("m_Sensitivity2", 1f);
        // Raised once after the last field, so listeners never see a half-loaded binding. The
        // property setters would raise it for each value.
        FireValueChanged();
    }

    public override string ToString() =>
        $"{m_Type}:{KeyNames.Of(m_KeyCode1)},{KeyNames.Of(m_KeyCode2)},{m_JoystickAxis},{m_JoystickAxis2}";

    private static void SaveKey(DataNode holder, string name, Key key)
    {
        // None is left out of the file, and its absence reads back as None.
        if (key != Key.None)
        {
            holder.AddString(name, KeyNames.Of(key));
        }
    }

    private static void SaveAxis(
        DataNode holder,
        string slot,
        string? axis,
        int multiplier,
        float deadZone,
        float sensitivity
    )
    {
        // Without an axis the whole slot is left out, so its multiplier, dead zone and sensitivity
        // come back as 0, 0 and 1.
        if (string.IsNullOrEmpty(axis))
        {
            return;
        }

        holder.AddString($"m_JoystickAxis{slot}", axis);
        holder.AddInt($"m_JoystickAxisMultiplier{slot}", multiplier);
        // The first slot has an empty suffix for its axis and multiplier but a 1 here: "" gives
        // m_JoystickAxis and m_DeadZone1, "2" gives m_JoystickAxis2 and m_DeadZone2. LoadSettings
        // spells out the same names, so change both together.
        holder.AddFloat(slot.Length == 0 ? "m_DeadZone1" : "m_DeadZone2", deadZone);
        holder.AddFloat(slot.Length == 0 ? "m_Sensitivity1" : "m_Sensitivity2", sensitivity);
    }

    /// <summary>
    /// Keys below JoystickButton0 belong to keyboard and mouse and pass without a look at the
    /// switch.
    /// </summary>
    private static Key CheckKeyCodeForEnabledController(Key key) =>
        key < Key.JoystickButton0 || Controlls.Current.m_EnableControllers.Value ? key : Key.None;

    /// <summary>
    /// "Mouse ScrollWheel" passes in either case; any other named axis counts as a gamepad's and
    /// needs the switch on.
    /// </summary>
    private static string? ReturnAxisIfControllerEnabled(string? axis) =>
        string.IsNullOrEmpty(axis)
        || axis.StartsWith("Mouse", StringComparison.Ordinal)
        || Controlls.Current.m_EnableControllers.Value
            ? axis
            : null;

    /// <summary>
    /// The field is written first, so listeners read the new value. They are also called when the
    /// value is the same as before.
    /// </summary>
    private void Change<T>(ref T field, T value)
    {
        field = value;
        FireValueChanged();
    }
}
