/*
 * Carries the data that passes between the input manager, its locks and its listeners. A
 * ButtonHolder joins one action to its keys, axes and on-screen button. The manager evaluates its
 * holders at each update and sets IsButtonPressed, which raises the event on a change. The axis
 * classes are mutable and refilled in place, while touch and button states are immutable records
 * made for each event.
 */
using Engine.Input;
using Legacy.Input.TouchControls;
using Legacy.Settings;

namespace Legacy.Input;

public delegate void ButtonStateChangedDelegate(InputDefs.ButtonStateInfo inButtonState);

public delegate void DoubleAxisChangedDelegate(InputDefs.DoubleAxisInfo inDoubleAxis);

public delegate void TouchStateChangedDelegate(InputDefs.TouchStateInfo inTouchState);

public delegate void AxisChangedDelegate(InputDefs.AxisInfo inAxis);

public static class InputDefs
{
    /// <summary>
    /// InputManager.UpdateAxis overwrites the same instance, so a listener that needs an earlier
    /// value must copy the numbers, not keep the reference.
    /// </summary>
    public sealed class AxisInfo
    {
        public float m_ActualValue;

        /// <summary>The change at the last update.</summary>
        public float m_DeltaValue;
        public float m_JoystickRawValue;
    }

    public sealed class DoubleAxisInfo
    {
        public AxisInfo m_AxisHorizontal = new();
        public AxisInfo m_AxisVertical = new();
    }

    public sealed record TouchStateInfo(int m_FingerId, Vector2 m_ActualPosition, TouchPhase m_Phase);

    /// <summary>Began for a press, ended for a release.</summary>
    public readonly record struct ButtonStateInfo(TouchPhase m_Phase);

    /// <summary>What works an action, and whether it is being worked.</summary>
    public sealed class ButtonHolder
    {
        public readonly ActionControlType m_ButtonType;
        public ButtonBase? m_Button;
        public Key m_KeyCode1;
        public Key m_KeyCode2;
        public string? m_JoystickAxis;
        /// <summary>
        /// Its sign picks the direction that counts, as the axis times this must exceed 0: with -1
        /// a stick at -0.5 gives 0.5 and presses, one at 0.5 does not. With 0 the axis never
        /// presses.
        /// </summary>
        public int m_JoyStickAxisMultiplier;
        public string? m_JoystickAxis2;
        public int m_JoyStickAxisMultiplier2;
        public bool m_IsEnabled = true;

        /// <summary>A press that code makes in the player's place.</summary>
        public bool m_IsVirtuallyPressed;

        private bool m_IsButtonPressed;

        public ButtonHolder(
            GameControlDescriptor inGameControlDescriptor,
            ButtonBase? inButton,
            bool loadJoystickValues,
            bool loadMouseKeyboardValues
        )
        {
            (m_ButtonType, m_Button) = (inGameControlDescriptor.m_Type, inButton);
            LoadValues(inGameControlDescriptor, loadJoystickValues, loadMouseKeyboardValues);
        }

        public event ButtonStateChangedDelegate? OnButtonStateChanged;

        public bool IsButtonPressed
        {
            get => m_IsButtonPressed;
            set
            {
                // Setting the same value again is silent, so the manager can assign it at each
                // update and listeners hear only the edges.
                if (m_IsButtonPressed != value)
                {
                    // Stored before the event, so a listener that reads the property sees the new
                    // state.
                    m_IsButtonPressed = value;
                    FireButtonStateChanged(value);
                }
            }
        }

        public void FireButtonStateChanged(bool inIsPressed) =>
            OnButtonStateChanged?.Invoke(new(inIsPressed ? TouchPhase.Began : TouchPhase.Ended));

        /// <summary>
        /// A flag that is false leaves its slot as it was instead of clearing it.
        /// </summary>
        public void LoadValues(
            GameControlDescriptor inGameControlDescriptor,
            bool loadJoystickValues,
            bool loadMouseKeyboardValues
        )
        {
            if (loadJoystickValues)
            {
                (m_KeyCode1, m_JoystickAxis) = (
                    inGameControlDescriptor.KeyCode1,
                    inGameControlDescriptor.JoyStickAxis1
                );
                m_JoyStickAxisMultiplier = inGameControlDescriptor.JoyStickAxisMultiplier1;
            }

            if (loadMouseKeyboardValues)
            {
                (m_KeyCode2, m_JoystickAxis2) = (
                    inGameControlDescriptor.KeyCode2,
                    inGameControlDescriptor.JoyStickAxis2
                );
                m_JoyStickAxisMultiplier2 = inGameControlDescriptor.JoyStickAxisMultiplier2;
            }
        }
    }
}
