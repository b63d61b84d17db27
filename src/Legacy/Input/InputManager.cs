/*
 * Turns raw input into a pressed state per action and two double axes, with events for both. Awake
 * makes one holder for each bound control and hands the same list to InputLocking. Each Update
 * lets the concrete class handle movement and looking, then evaluates the holders in turn:
 * HandleButton gathers the sources, the concrete class decides, and the holder's property tells
 * the listeners. A changed binding is reloaded through the descriptor's event. The holders are
 * made in Awake and dropped in OnDestroy, so registering for an action has to happen between the
 * two.
 */
using Engine.Async;
using Engine.Input;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Input.TouchControls;
using Legacy.Settings;

namespace Legacy.Input;

/// <summary>
/// Gathers keys, gamepads, buttons on the screen and presses made by code into one state for each action. How one moves
/// and aims is the concrete manager's.
/// </summary>
public abstract partial class InputManager : ComponentSingleton<InputManager>
{
    private const float SecondsUntilControlsStand = 2;

    public readonly List<InputDefs.ButtonHolder> m_Buttons = [];

    protected InputPlayer? m_InputMapPlayer;
    protected JoyStickBase? m_JoystickLeft;
    protected JoyStickBase? m_JoystickRight;
    protected ButtonBase? m_FireButton;
    protected ButtonBase? m_Fire2Button;
    protected InputDefs.DoubleAxisInfo m_MoveFBLR = new();
    protected InputDefs.DoubleAxisInfo m_LookUDLR = new();

    private ControlMap? m_JoystickControllerMap;
    private InputLocking? m_Locking;
    private bool m_FirstTouch = true;

    public event DoubleAxisChangedDelegate? MoveFBLR_DoubleAxisChanged;
    public event DoubleAxisChangedDelegate? LookUDLR_DoubleAxisChanged;
    public event TouchStateChangedDelegate? TouchStateChanged;

    /// <summary>
    /// Passes over the lock kept in m_IsEnabled, but not over a disabled on-screen button, which
    /// still makes its action count as not worked.
    /// </summary>
    public bool HandleButtonsEvenIfDisabled { get; set; }

    public InputDefs.DoubleAxisInfo GetMoveAxisInfo => m_MoveFBLR;
    public InputDefs.DoubleAxisInfo GetAimAxisInfo => m_LookUDLR;

    /// <summary>Null before it has woken, and after it was destroyed.</summary>
    public InputLocking? InputLocking => m_Locking;

    /// <summary>
    /// A map that was not found is not remembered, so each read searches again until there is one.
    /// </summary>
    public ControlMap? JoystickControllerMap =>
        m_JoystickControllerMap ??= m_InputMapPlayer?.FindMap(
            InputDevice.Gamepad,
            OlderActions.DefaultMap,
            OlderActions.DefaultMap
        );

    /// <summary>Somebody new to the game is not confused by a gamepad's buttons.</summary>
    private static bool LoadsJoystickValues => !GameDefs.GameMode.IsTutorial;

    /// <summary>The first button on the screen whose object has that name.</summary>
    public static ButtonBase? GetButton(string inName) => FindNamed<ButtonBase>(inName);

    /// <inheritdoc cref="GetButton(string)"/>
    public static JoyStickBase? GetJoystick(string inName) => FindNamed<JoyStickBase>(inName);

    public InputDefs.ButtonHolder? GetButton(ActionControlType inType) =>
        m_Buttons.Find(holder => holder.m_ButtonType == inType);

    public bool IsButtonPressed(ActionControlType inType) => GetButton(inType)?.IsButtonPressed == true;

    /// <summary>False if nothing works the action. The last argument changes nothing.</summary>
    public virtual bool RegisterButtonStateChanged(
        ActionControlType inType,
        ButtonStateChangedDelegate inDelegate,
        bool inForceRegister = false
    )
    {
        if (GetButton(inType) is not { } holder)
        {
            return false;
        }

        holder.OnButtonStateChanged += inDelegate;
        return true;
    }

    /// <summary>
    /// True says that the action has a holder, not that the delegate was registered; removing an
    /// unknown one does nothing.
    /// </summary>
    public bool SafelyUnregisterButtonStateChanged(ActionControlType inType, ButtonStateChangedDelegate inDelegate)
    {
        if (GetButton(inType) is not { } holder)
        {
            return false;
        }

        holder.OnButtonStateChanged -= inDelegate;
        return true;
    }

    public void RegisterHUDControll(ButtonBase inButton, ActionControlType inActionControlType)
    {
        // Holders from Awake start without a button, so until this call only keys, gamepads and
        // code work the action. If there is no holder yet, the link is not made up for later.
        if (GetButton(inActionControlType) is { } holder)
        {
            holder.m_Button = inButton;
        }

        m_FireButton = inActionControlType == ActionControlType.Fire ? inButton : m_FireButton;
        m_Fire2Button = inActionControlType == ActionControlType.Fire2 ? inButton : m_Fire2Button;
    }

    public void RegisterHUDControll(JoyStickBase inJoystick, ActionControlType inActionControlType)
    {
        switch (inActionControlType)
        {
            // The cases rest on the order of the enum: values up to MoveRight mean the left stick,
            // those above it up to AimRight the right one, and higher values are ignored. A member
            // inserted among them is sorted by its place.
            case <= ActionControlType.MoveRight:
                m_JoystickLeft = inJoystick;
                break;
            case <= ActionControlType.AimRight:
                m_JoystickRight = inJoystick;
                break;
        }
    }

    public void ResetMovement()
    {
        UpdateAxis(0, 0, m_MoveFBLR.m_AxisVertical);
        UpdateAxis(0, 0, m_MoveFBLR.m_AxisHorizontal);
        FireMoveFBLR_Event();
    }

    public void ResetLooking()
    {
        UpdateAxis(0, 0, m_LookUDLR.m_AxisVertical);
        UpdateAxis(0, 0, m_LookUDLR.m_AxisHorizontal);
        FireLookULDREvent();
    }

    /// <summary>Lets go of everything but the menu.</summary>
    public void ResetButtons()
    {
        // By index, since a release calls listeners that may destroy the manager and empty the
        // list; a foreach would then throw.
        for (var place = 0; place < m_Buttons.Count; place++)
        {
            if (m_Buttons[place] is { m_ButtonType: not ActionControlType.Menu } holder)
            {
                // IsButtonPressed is set first and raises Ended. The virtual press has to go as
                // well, or the next update would press the action again.
                holder.m_IsVirtuallyPressed = holder.IsButtonPressed = false;
            }
        }
    }

    public void ResetInput()
    {
        Application.Input.SwallowPresses();
        ResetControllers();
    }

    /// <summary>Has the controls on the screen find their places.</summary>
    public void ResetControllers()
    {
        m_JoystickLeft.OrNull()?.SetupJoystick();
        m_JoystickRight.OrNull()?.SetupJoystick();
        m_Buttons.ForEach(holder => holder.m_Button.OrNull()?.SetupTouchZone());
    }

    public void FireMoveFBLR_Event() => MoveFBLR_DoubleAxisChanged?.Invoke(m_MoveFBLR);

    public void FireLookULDREvent() => LookUDLR_DoubleAxisChanged?.Invoke(m_LookUDLR);

    /// <summary>True while the value changes and once more after it, so that a listener sees it stop.</summary>
    protected static bool UpdateAxis(float inValue, float inJoystickRawValue, InputDefs.AxisInfo inOutAxis)
    {
        inOutAxis.m_JoystickRawValue = inJoystickRawValue;
        // Taken before the delta is overwritten. Going from 0 to 0.5 and staying there for two
        // more updates gives changes of 0.5, 0 and 0, and the results true, true and false.
        var wasMoving = inOutAxis.m_DeltaValue != 0;
        inOutAxis.m_DeltaValue = inValue - inOutAxis.m_ActualValue;
        inOutAxis.m_ActualValue = inValue;
        return wasMoving || inOutAxis.m_DeltaValue != 0;
    }

    /// <summary>-1, 0 or 1 by the keys of two opposite actions; the negative one wins.</summary>
    protected int GetVirtualAxisValue(GameControlDescriptor inNegative, GameControlDescriptor inPositive) =>
        IsAnyKeyHeld(inNegative) ? -1
        : IsAnyKeyHeld(inPositive) ? 1
        : 0;

    protected virtual void ResetValues() { }

    protected abstract void HandleLooking();

    protected abstract void HandleMovement();

    /// <summary>Has the last word on whether an action counts as pressed.</summary>
    protected abstract bool HandleJoystickSpecialAction(InputDefs.ButtonHolder inButton, bool inIsPressed);

    /// <summary>
    /// Runs at each update for a disabled Fire and again for a disabled Fire2, so an implementation
    /// must bear being called repeatedly.
    /// </summary>
    protected abstract void ResetJoystickSpecialAction();

    protected override void Awake()
    {
        base.Awake();
        m_InputMapPlayer = Application.InputPlayer(OlderActions.Set);
        foreach (var descriptor in Controlls.Current.GameControls)
        {
            m_Buttons.Add(new(descriptor, null, LoadsJoystickValues, loadMouseKeyboardValues: true));
            descriptor.OnChange += GameControlDescriptorOnChange;
        }

        m_Locking = new InputLocking(m_Buttons, m_JoystickLeft, m_JoystickRight);
        EnableExitButton(false);
    }

    protected override void Start() => StartRoutine(ResetControllersLater());

    protected override void Update()
    {
        ResetValues();
        HandleMovement();
        HandleLooking();
        // By their places: a press may lead to another scene, and then there are none left.
        for (var place = 0; place < m_Buttons.Count; place++)
        {
            HandleButton(m_Buttons[place]);
        }
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The descriptors would otherwise hold on to this manager and keep calling it when a
        // binding changes.
        Controlls.Current.GameControls.ForEach(descriptor => descriptor.OnChange -= GameControlDescriptorOnChange);
        (m_JoystickLeft, m_JoystickRight, m_Locking) = (null, null, null);
        // Also ends a loop in Update or ResetButtons from which the destruction came, as the count
        // is now 0.
        m_Buttons.Clear();
    }

    /// <summary>A holder of its own for an action that has a binding; it is not evaluated with the others.</summary>
    protected InputDefs.ButtonHolder ConstructButtonHolder(
        ActionControlType inActionControlType,
        string? inButtonName
    ) => Construct(Controlls.Current.GameControlDictionary[inActionControlType], inButtonName);

    /// <summary>
    /// InputAxes gives "Cancel" as 1 while Escape or the gamepad's East button is held, and the
    /// multiplier 1 keeps it above 0, which is what IsTilted asks. The holder is not put into
    /// m_Buttons, so locks, ResetButtons and changed bindings pass it by.
    /// </summary>
    protected InputDefs.ButtonHolder ConstructExitButtonHolder(string? inButtonName) =>
        Construct(
            new(ActionControlType.Exit, "", "") { m_JoystickAxis = "Cancel", m_JoyStickAxisMultiplier = 1 },
            inButtonName
        );

    /// <summary>Tells listeners of every finger that does anything; the very first always begins.</summary>
    protected void HandleTouches()
    {
        // Leaves m_FirstTouch set, so the first touch is the first one that a listener can hear
        // of.
        if (TouchStateChanged is null)
        {
            return;
        }

        foreach (var touch in Application.Input.Touches)
        {
            if (m_FirstTouch || touch.Phase != TouchPhase.Stationary)
            {
                var phase = m_FirstTouch ? TouchPhase.Began : touch.Phase;
                m_FirstTouch = false;
                TouchStateChanged?.Invoke(new(touch.FingerId, touch.Position, phase));
            }
        }
    }

    /// <summary>Whether a key is held. A finger on the screen also moves the mouse, so that one is left out meanwhile.</summary>
    protected bool CheckKey(Key inKeyCode) =>
        inKeyCode != Key.None
        && !(inKeyCode is >= Key.Mouse0 and <= Key.Mouse6 && Application.Input.HasRealTouch)
        && Application.Input.IsHeld(inKeyCode);

    private static T? FindNamed<T>(string? name)
        where T : Component =>
        string.IsNullOrEmpty(name)
            ? null
            : Engine.Application.Current.Scenes.FindAll<T>().Find(control => control.Name == name);

    private static InputDefs.ButtonHolder Construct(GameControlDescriptor descriptor, string? buttonName) =>
        new(descriptor, FindNamed<ButtonBase>(buttonName), LoadsJoystickValues, loadMouseKeyboardValues: true);

    private void HandleButton(InputDefs.ButtonHolder holder)
    {
        // Returns without touching IsButtonPressed, so a locked action has to be released by
        // ResetButtons.
        if (!HandleButtonsEvenIfDisabled && !holder.m_IsEnabled)
        {
            if (holder.m_ButtonType is ActionControlType.Fire or ActionControlType.Fire2)
            {
                ResetJoystickSpecialAction();
            }

            return;
        }

        var isPressed = IsWorked(holder);
        if (holder.m_Button.OrNull() is { } button)
        {
            // The on-screen button can veto the other sources: with it disabled, a held key gives
            // false. Without a button they count alone.
            isPressed = button.Enabled && (isPressed || button.IsPressed);
        }

        holder.IsButtonPressed = HandleJoystickSpecialAction(holder, isPressed);
    }

    /// <summary>
    /// One source is enough. The input player is indexed by the number of the action type, so those
    /// numbers must agree with the ids it uses.
    /// </summary>
    private bool IsWorked(InputDefs.ButtonHolder holder) =>
        CheckKey(holder.m_KeyCode1)
        || CheckKey(holder.m_KeyCode2)
        || m_InputMapPlayer?[(int)holder.m_ButtonType] is { IsHeld: true } or { Value: not 0 }
        || holder.m_IsVirtuallyPressed
        || IsTilted(holder.m_JoystickAxis, holder.m_JoyStickAxisMultiplier)
        || IsTilted(holder.m_JoystickAxis2, holder.m_JoyStickAxisMultiplier2);

    /// <summary>
    /// A name unknown to InputAxes reads as 0, and so does a stick at 0.15, below its rest limit of
    /// 0.2; neither presses.
    /// </summary>
    private bool IsTilted(string? axis, int multiplier) =>
        !string.IsNullOrEmpty(axis) && InputAxes.Read(Application.Input, axis) * multiplier > 0;

    /// <summary>
    /// Reads the keys from the descriptor itself, so neither a lock nor a holder has a say here.
    /// </summary>
    private bool IsAnyKeyHeld(GameControlDescriptor descriptor) =>
        Application.Input.IsHeld(descriptor.KeyCode1) || Application.Input.IsHeld(descriptor.KeyCode2);

    /// <summary>
    /// During the tutorial only the second key and axis are reloaded; the first keep what the
    /// holder had.
    /// </summary>
    private void GameControlDescriptorOnChange(GameControlDescriptor descriptor) =>
        GetButton(descriptor.m_Type)?.LoadValues(descriptor, LoadsJoystickValues, loadMouseKeyboardValues: true);

    /// <summary>
    /// Runs once, from Start. Only controls registered by the end of the wait are set up here.
    /// </summary>
    private IEnumerable<Wait> ResetControllersLater()
    {
        yield return Wait.Seconds(SecondsUntilControlsStand);
        ResetControllers();
    }
}
