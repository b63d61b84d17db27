using System.Reactive.Subjects;
using Engine.Content;

namespace Engine.Ui;

/// <summary>On or off. Below a <see cref="ToggleGroup"/> it is one choice of several.</summary>
public sealed class Toggle : Selectable
{
    [Serialized]
    internal bool _isOn;

    private readonly Subject<bool> _changes = new();

    /// <summary>Raised for every new value, also one set without notifying: for those who draw the toggle.</summary>
    public event Action? Refreshed;

    public IObservable<bool> Changes => _changes;

    /// <summary>Fades in while the toggle is on.</summary>
    [field: Serialized]
    public Graphic? Checkmark { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set => Set(value, notifies: true);
    }

    private ToggleGroup? Group => SceneObject?.GetInParents<ToggleGroup>();

    public void SetWithoutNotify(bool isOn) => Set(isOn, notifies: false);

    protected override void OnClick() => IsOn = !IsOn || Group is { AllowsNone: false };

    protected override void OnEnable()
    {
        base.OnEnable();
        Checkmark?.RenderedAlpha = _isOn ? 1 : 0;
    }

    private void Set(bool isOn, bool notifies)
    {
        if (!Replace(ref _isOn, isOn))
        {
            return;
        }

        if (isOn && Group is { } group)
        {
            foreach (var other in group.SceneObject.GetAllInChildren<Toggle>(includeInactive: true))
            {
                other.Set(other == this, notifies);
            }
        }

        Checkmark?.CrossFadeAlpha(isOn ? 1 : 0, Colors.FadeSeconds);
        Refreshed?.Invoke();
        if (notifies)
        {
            _changes.OnNext(isOn);
        }
    }
}
