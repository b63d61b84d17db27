/*
 * Passes on the clicks of an engine button and adds a label and sounds to it. Awake hooks the
 * button's press and state events, and both lead to Play, which stays silent without a clip. The
 * state handler remembers the last state, so that it can tell where the button came from. Callers
 * observe clicks or await one, and change the label through SetText, which throws if there is no
 * LocaliseText.
 */
using System.Reactive;
using Engine.Audio;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The game's button: clicks to observe or await, a localised label, and sounds.</summary>
public sealed class SmartButton : Component
{
    [AutoGet]
    internal Button _uiButton = null!;

    [AutoGet(AutoGetStrategy.Children)]
    internal LocaliseText? _text;

    [Serialized]
    internal AudioClip? _hoverSound;

    [Serialized]
    internal AudioClip? _clickSound;

    [Inject]
    private GlobalAudioSource? _globalAudioSource;

    private ControlState _state;

    public Button Button => _uiButton;

    private LocaliseText Label =>
        _text.OrNull() ?? throw new InvalidOperationException($"SmartButton {this} has no LocaliseText Set");

    public IObservable<Unit> OnClickAsObservable() => _uiButton.Clicks;

    /// <summary>Waits for the next click. The task is cancelled if the button is destroyed first.</summary>
    public async Task WaitForClick(CancellationToken cancellation = default)
    {
        var click = new TaskCompletionSource();
        // Click, destruction and cancellation race to end one task. The Try forms let the later
        // ones pass without an exception, and the usings drop all three registrations when the
        // wait ends.
        using var clicks = OnClickAsObservable().Subscribe(_ => click.TrySetResult());
        using var destruction = DestroyToken.Register(() => click.TrySetCanceled());
        using var withdrawal = cancellation.Register(() => click.TrySetCanceled(cancellation));
        await click.Task;
    }

    public void SetText(LocalisationKey key) => Label.SetLocalisationKey(key);

    public void SetText(ILocaliser localiser) => Label.SetLocaliser(localiser);

    protected override void Awake()
    {
        _uiButton.Pressed += () => Play(_clickSound);
        _uiButton.StateChanged += OnStateChanged;
    }

    private void OnStateChanged(ControlState state)
    {
        // Only leaving Normal makes the sound: Normal to Highlighted plays it, Highlighted to
        // Focused does not.
        if (_state == ControlState.Normal && state is ControlState.Highlighted or ControlState.Focused)
        {
            Play(_hoverSound);
        }

        _state = state;
    }

    private void Play(AudioClip? clip)
    {
        if (clip is not null)
        {
            _globalAudioSource.OrNull()?.PlayMenuSFX(clip);
        }
    }
}
