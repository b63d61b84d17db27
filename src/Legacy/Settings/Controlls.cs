/*
 * Joins the steering options, the touch layout and the key bindings, and reads and writes them as
 * one node. The descriptors are made once and then updated in place, so the lists, the
 * dictionaries and whoever holds a descriptor see the same objects. Init brings the built-in
 * layout and bindings, and LoadSettings lays the stored ones over them; the other way round, Init
 * would replace the player's own. ControlsChanged remembers which of the two came last and decides
 * whether a change of gamepad may load a new profile.
 */
using Engine;
using Legacy.Data;

namespace Legacy.Settings;

/// <summary>How the player steers: options, the layout of the screen's buttons, and what works each action.</summary>
public sealed partial class Controlls : SettingsBase
{
    public const string AssetPath = "Settings/";
    /// <summary>
    /// The number of the preset goes into the gap: preset 1 is "Settings/TouchLayoutPreset1".
    /// </summary>
    public const string TouchLayoutPresetAssetPath = "Settings/TouchLayoutPreset{0}";

    /// <summary>
    /// Child nodes that saving writes and loading looks up, in stored settings and in the built-in
    /// assets alike. Changing a name cuts off both.
    /// </summary>
    private const string TouchSection = "TouchControls";
    private const string GameSection = "GameControls";

    /// <summary>
    /// Not in Stored, so a new instance starts with false.
    /// </summary>
    public readonly SmartValueStruct<bool> m_GamepadConnected = new(false);
    public readonly SmartValueStruct<ShootMode> m_ShootMode = new(ShootMode.Button);
    public readonly SmartValueStruct<ShootMode> m_InternalShootMode = new(ShootMode.Button);
    public readonly SmartValueStruct<float> m_AimSensitivity = new(0.5f);
    public readonly SmartValueStruct<float> m_GyroscopeSensitivity = new(0.5f);
    public readonly SmartValueStruct<float> m_FovAngle = new(0.5f);
    public readonly SmartValueStruct<float> m_AimAcceleration = new(0.25f);
    public readonly SmartValueStruct<float> m_AimSensitivityGamePad = new(0.5f);
    public readonly SmartValueStruct<float> m_RunSensitivityGamePad = new(0.5f);
    public readonly SmartValueStruct<float> m_AimSmoothing = new(0.25f);
    public readonly SmartValueStruct<bool> m_AutoAim = new(true);
    public readonly SmartValueStruct<bool> m_AutoAds = new(false);
    public readonly SmartValueStruct<bool> m_AutoAimDistance = new(true);
    public readonly SmartValueStruct<bool> m_InvertVertical = new(false);
    public readonly SmartValueStruct<bool> m_GyroscopeAssist = new(false);
    public readonly SmartValueStruct<bool> m_FastTurn = new(true);
    public readonly SmartValueStruct<bool> m_FreePad = new(true);

    /// <summary>Not stored.</summary>
    public readonly SmartValueStruct<bool> m_ToggleAim = new(true);
    public readonly SmartValueStruct<bool> m_ToggleCrouch = new(true);
    public readonly SmartValueStruct<bool> m_EnableControllers = new(true);
    public readonly SmartValueStruct<bool> m_HapticFeedback = new(true);
    /// <summary>
    /// Stored under the shorter name "m_SwitchTouch", which must stay if saved values are to be
    /// found.
    /// </summary>
    public readonly SmartValueStruct<bool> m_SwitchTouchSides = new(true);
    public readonly SmartValueStruct<bool> m_Fire2Button = new(false);
    /// <summary>
    /// Read by LoadDefaultTouchControls when it picks the asset, so a new choice must be set before
    /// that call.
    /// </summary>
    public readonly SmartValueStruct<int> LayoutPresetSelected = new(1);

    public Controlls()
    {
        // The property initialisers have filled both lists before this body runs. The dictionaries
        // point to the same descriptors as the lists.
        TouchControlDictionary = TouchControls.ToDictionary(control => control.m_Type);
        GameControlDictionary = GameControls.ToDictionary(control => control.m_Type);
        // The switch alters what the descriptors' getters return without touching their fields, so
        // their listeners would otherwise keep outdated bindings.
        m_EnableControllers.OnValueChanged += ControllerEnableStateChanged;
        m_EnableControllers.OnValueChanged += isEnabled =>
            SettingsManager.DebugLog($"Controllers state set to {isEnabled}");
    }

    public enum ShootMode
    {
        Button = 0,
        Touch3D = 1,
        DoubleTap = 2,
        AutoFire = 3,
    }

    public static Controlls Current => Find<Controlls>();

    public List<TouchControlDescriptor> TouchControls { get; } = CreateTouchControls();
    public List<GameControlDescriptor> GameControls { get; } = CreateGameControls();
    public Dictionary<ActionControlType, TouchControlDescriptor> TouchControlDictionary { get; }
    public Dictionary<ActionControlType, GameControlDescriptor> GameControlDictionary { get; }

    /// <summary>Whether the bindings are the player's own, and so stay when another gamepad is plugged in.</summary>
    public bool ControlsChanged { get; set; }

    private protected override StoredSetting[] Stored =>
        [
            SmartEnum("m_ShootMode", m_ShootMode),
            SmartEnum("m_InternalShootMode", m_InternalShootMode),
            Smart("m_AimSensitivity", m_AimSensitivity),
            Smart("m_GyroscopeSensitivity", m_GyroscopeSensitivity),
            Smart("m_FovAngle", m_FovAngle),
            Smart("m_AimAcceleration", m_AimAcceleration),
            Smart("m_AimSensitivityGamePad", m_AimSensitivityGamePad),
            Smart("m_RunSensitivityGamePad", m_RunSensitivityGamePad),
            Smart("m_AimSmoothing", m_AimSmoothing),
            Smart("m_InvertVertical", m_InvertVertical),
            Smart("m_GyroscopeAssist", m_GyroscopeAssist),
            Smart("m_FastTurn", m_FastTurn),
            Smart("m_FreePad", m_FreePad),
            Smart("m_ToggleCrouch", m_ToggleCrouch),
            Smart("m_EnableControllers", m_EnableControllers),
            Smart("m_HapticFeedback", m_HapticFeedback),
            Smart("m_AutoAim", m_AutoAim),
            Smart("m_AutoAds", m_AutoAds),
            Smart("m_AutoAimDistance", m_AutoAimDistance),
            Smart("m_SwitchTouch", m_SwitchTouchSides),
            Smart("m_Fire2Button", m_Fire2Button),
            Smart("LayoutPresetSelected", LayoutPresetSelected),
        ];

    /// <summary>
    /// Null for an action without a touch control, such as MoveForward.
    /// </summary>
    public static TouchControlDescriptor? GetTouchControl(ActionControlType type) =>
        Current.TouchControlDictionary.GetValueOrDefault(type);

    /// <summary>
    /// Null for an action that cannot be bound, such as MuteMic.
    /// </summary>
    public static GameControlDescriptor? GetControl(ActionControlType type) =>
        Current.GameControlDictionary.GetValueOrDefault(type);

    /// <summary>Brings the built-in layout and the bindings of the gamepad's profile.</summary>
    public void Init()
    {
        LoadDefaultTouchControls();
        LoadDefaultControls();
    }

    public override void LoadSettings(DataNode? node)
    {
        // Without a node everything stays as it is, ControlsChanged included.
        if (node is not null)
        {
            base.LoadSettings(node);
            LoadTouchControls(node);
            // It is the presence of the GameControls section that marks the bindings as the
            // player's own, not what is in it. Without the section the bindings stay as they were
            // but count as defaults, so the next change of gamepad may replace them.
            ControlsChanged = LoadGameControls(node);
        }
    }

    public override void SaveSettings(DataNode? node)
    {
        if (node is not null)
        {
            base.SaveSettings(node);
            SaveTouchControls(node);
            SaveGameControls(node);
        }
    }

    public void LoadDefaultTouchControls()
    {
        SettingsManager.DebugLog("Loading default touch controls settings");
        var name = string.Format(null, TouchLayoutPresetAssetPath, LayoutPresetSelected.Value);
        // If the asset is missing, the present layout stays.
        if (LoadAsset(name) is { } layout)
        {
            LoadTouchControls(layout);
        }
    }

    public void LoadDefaultControls()
    {
        // GetJoystickProfile looks for the gamepad afresh, so the events for a change can fire
        // here, before the new bindings are in. With no gamepad on a device that is not mobile,
        // the name becomes "Settings/DefaultControlsPC".
        if (LoadAsset(AssetPath + GetJoystickProfile()) is { } bindings)
        {
            LoadGameControls(bindings);
        }

        // From here on JoystickUpdater may swap the bindings again when the gamepad changes.
        ControlsChanged = false;
    }

    public void LoadTouchControls(DataNode node)
    {
        // Controls that the layout does not name keep their values.
        foreach (var (descriptor, values) in FindTouchControls(node))
        {
            descriptor.LoadSettings(values);
        }
    }

    /// <summary>False if the node has no bindings at all.</summary>
    public bool LoadGameControls(DataNode node)
    {
        var log = Application.Current.Log;
        if (node.FindNode(GameSection) is not { } section)
        {
            log.Error("Can't find GameControls node!");
            return false;
        }

        foreach (var values in section)
        {
            // Enum.TryParse minds upper and lower case, but also accepts digits, even for a number
            // that no member has. Such a value passes this test and is caught by the dictionary
            // lookup below.
            if (!Enum.TryParse<ActionControlType>(values.Name, out var type))
            {
                log.Error($"Unknown game control type {values.Name}");
            }
            else if (GameControlDictionary.TryGetValue(type, out var descriptor))
            {
                descriptor.LoadSettings(values);
            }
            else
            {
                log.Error($"Nothing can be bound to {values.Name}");
            }
        }

        // Also true when some entries were unknown: those are logged and skipped, and the others
        // are loaded.
        return true;
    }

    /// <summary>Copies of the touch controls as a preset has them; the registered ones stay as they are.</summary>
    public List<TouchControlDescriptor> GetDefaultTouchControls(int layoutPressetSelected)
    {
        var name = string.Format(null, TouchLayoutPresetAssetPath, layoutPressetSelected);
        List<TouchControlDescriptor> controls = [];
        // Reads the text directly instead of through LoadAsset, so a preset that does not exist
        // gives an empty list and no error in the log.
        if (Resources.Current.LoadText(name) is { } text && DataNodeJson.FromJson(text) is { } layout)
        {
            foreach (var (descriptor, values) in FindTouchControls(layout))
            {
                // The preset's values are loaded into a new descriptor, because loading into the
                // registered one would change the layout in use.
                var copy = new TouchControlDescriptor(descriptor);
                copy.LoadSettings(values);
                controls.Add(copy);
            }
        }

        return controls;
    }

    /// <summary>
    /// Callers must expect null: a missing asset is logged here, while a null from FromJson is
    /// passed on without a message.
    /// </summary>
    private static DataNode? LoadAsset(string name)
    {
        if (Resources.Current.LoadText(name) is { } text)
        {
            return DataNodeJson.FromJson(text);
        }

        Application.Current.Log.Error($"Can't find asset {name}");
        return null;
    }

    /// <summary>The registered touch controls that a layout names, each with its values.</summary>
    private IEnumerable<(TouchControlDescriptor Descriptor, DataNode Values)> FindTouchControls(DataNode node)
    {
        // As an iterator, this runs only while a caller enumerates it. The warnings come then, and
        // each control is loaded before the next entry is looked at.
        var log = Application.Current.Log;
        if (node.FindNode(TouchSection) is not { } section)
        {
            log.Warning("Can't find TouchControls node!");
            yield break;
        }

        foreach (var values in section)
        {
            if (!Enum.TryParse<ActionControlType>(values.Name, out var type))
            {
                log.Warning($"Unknown touch control type {values.Name}");
            }
            else if (TouchControlDictionary.TryGetValue(type, out var descriptor))
            {
                // A known action that has no touch control is passed over without a message,
                // unlike in LoadGameControls.
                yield return (descriptor, values);
            }
        }
    }

    private void SaveTouchControls(DataNode node)
    {
        var section = node.AddNode(TouchSection);
        // Each entry is named after its enum member and is parsed back by that name, so renaming a
        // member orphans the entries saved before.
        TouchControls.ForEach(control => control.SaveSettings(section.AddNode(control.m_Type.ToString())));
    }

    private void SaveGameControls(DataNode node)
    {
        var section = node.AddNode(GameSection);
        // An action with nothing bound still gets its node. On loading, that node empties the
        // built-in binding; were it left out, a key that the player had removed would come back.
        GameControls.ForEach(control => control.SaveSettings(section.AddNode(control.m_Type.ToString())));
    }

    /// <summary>Has everybody read the bindings again.</summary>
    private void ControllerEnableStateChanged(bool isEnabled) =>
        GameControls.ForEach(control => control.FireValueChanged());
}
