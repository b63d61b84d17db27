/*
 * Asks one question at a time and hands the answer to callbacks. Show sets up the buttons and
 * texts, opens the view, stores the callbacks and allows a press. A button, or going back, leads
 * through Press to the Answer routine, which forbids further presses, hides the view, waits and
 * then calls back. m_AllowButtonAction is the gate between the two halves.
 */
using Engine.Async;
using Engine.Content;
using Engine.Ui;

namespace Legacy.Ui;

/// <summary>A question with up to three answers and a line to type. It takes one answer each time it is shown.</summary>
public sealed class PopUp : ComponentSingleton<PopUp>
{
    public const string POPUP_ELEMENT_NAME = "PopUp";

    private const float SecondsToHide = 0.5f;

    [Serialized]
    internal Button m_OKButton = null!;

    [Serialized]
    internal Button m_CancelButton = null!;

    [Serialized]
    internal Button m_RetryButton = null!;

    /// <summary>Keeps all else out of reach while a question waits. Whoever turns back cancels.</summary>
    [Serialized]
    internal Modal m_Modal = null!;

    [Serialized]
    internal Text m_CaptionText = null!;

    [Serialized]
    internal Text m_MessageText = null!;

    [Serialized]
    internal InputField m_InputField = null!;

    /// <summary>
    /// Kept so that OnDisable can end them; otherwise enabling again would make each click count
    /// twice.
    /// </summary>
    private readonly List<IDisposable> _clicks = [];
    private Action<Buttons>? m_ButtonPressedAction;
    private Action<Buttons, string>? m_ButtonPressedWithInputFieldFilled;
    private bool m_AllowButtonAction;

    /// <summary>
    /// Values are combined to choose what is shown: OK | Cancel is 3 and shows two buttons. Input
    /// shows the line to type and has no button of its own.
    /// </summary>
    [Flags]
    public enum Buttons
    {
        OK = 1,
        Cancel = 2,
        Retry = 4,
        Input = 8,
    }

    public void Show(
        string inCaption,
        string inText,
        Buttons inButtons,
        Action<Buttons>? inButtonPressedAction,
        Action<Buttons, string>? inButtonPressedWithInputFieldFilled = null,
        string inInputFieldText = ""
    )
    {
        m_OKButton.SceneObject.IsActive = inButtons.HasFlag(Buttons.OK);
        m_CancelButton.SceneObject.IsActive = inButtons.HasFlag(Buttons.Cancel);
        m_RetryButton.SceneObject.IsActive = inButtons.HasFlag(Buttons.Retry);
        m_InputField.SceneObject.IsActive = inButtons.HasFlag(Buttons.Input);
        (m_CaptionText.Value, m_MessageText.Value, m_InputField.Value) = (inCaption, inText, inInputFieldText);
        Application.Views.Show(POPUP_ELEMENT_NAME);
        m_ButtonPressedAction = inButtonPressedAction;
        m_ButtonPressedWithInputFieldFilled = inButtonPressedWithInputFieldFilled;
        m_AllowButtonAction = m_Modal.Enabled = true;
    }

    protected override void OnEnable()
    {
        Listen(m_OKButton, Buttons.OK);
        Listen(m_CancelButton, Buttons.Cancel);
        Listen(m_RetryButton, Buttons.Retry);
        m_Modal.BackPressed += Cancel;
    }

    protected override void OnDisable()
    {
        _clicks.ForEach(click => click.Dispose());
        _clicks.Clear();
        m_Modal.BackPressed -= Cancel;
        m_ButtonPressedAction = null;
    }

    private void Listen(Button button, Buttons answer) => _clicks.Add(button.Clicks.Subscribe(_ => Press(answer)));

    /// <summary>
    /// Going back counts as an answer only if the question offers Cancel, so one with OK alone has
    /// to be answered by its button.
    /// </summary>
    private void Cancel()
    {
        if (m_CancelButton.SceneObject.IsActive)
        {
            Press(Buttons.Cancel);
        }
    }

    private void Press(Buttons answer)
    {
        if (m_AllowButtonAction)
        {
            StartRoutine(Answer(answer));
        }
    }

    private IEnumerable<Wait> Answer(Buttons answer)
    {
        // Closed before the wait, so a second press during the half second starts no second
        // routine.
        m_AllowButtonAction = m_Modal.Enabled = false;
        Application.Views.Hide(POPUP_ELEMENT_NAME);
        yield return Wait.Seconds(SecondsToHide);
        // Either of them may ask the next question.
        var (pressed, filled) = (m_ButtonPressedAction, m_ButtonPressedWithInputFieldFilled);
        // Read before the callbacks run, because a Show from within the first would overwrite the
        // field before the second gets its text.
        var text = m_InputField.Value;
        // Cleared before the call and not after it, or a question asked from within the callback
        // would lose its own action.
        m_ButtonPressedAction = null;
        pressed?.Invoke(answer);
        filled?.Invoke(answer, text);
    }
}
