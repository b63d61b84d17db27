using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Reminds a heister without a mask of its key, and shows how long he still has to hold it.</summary>
public sealed class MaskEquipPresenter : CharacterWidget
{
    /// <summary>There as long as he walks about as a customer, but not before he has had time to look round.</summary>
    [Serialized]
    internal SceneObject _reminder = null!;

    [Serialized]
    internal float _secondsBeforeReminder = 15;

    [Serialized]
    internal LocaliseText _reminderText = null!;

    [Serialized]
    internal LocaliseText _maskEquipText = null!;

    [Serialized]
    internal Image _radialProgressBarImage = null!;

    [Serialized]
    internal Image _radialProgressBarBackgroundImage = null!;

    private float? _remindTime;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model) =>
        model.CasingModeModel is { } casing
            ?
            [
                casing.CasingModeActive.Subscribe(OnCasingChanged),
                casing.MaskEquipText.Subscribe(key => _maskEquipText.SetLocalisationKey(key)),
                casing.MaskEquipProgressFraction.Subscribe(UpdateProgressBar),
            ]
            : [];

    /// <summary>For a lesson that points at it, which may just have brought it to the HUD.</summary>
    public void Remind()
    {
        _secondsBeforeReminder = 0;
        _remindTime = _remindTime is null ? null : Clock.Time;
    }

    internal void UpdateProgressBar(float fraction)
    {
        var isHeld = fraction is > 0 and < 1;
        _reminder.IsActive |= isHeld;
        _radialProgressBarImage.FillAmount = fraction;
        _radialProgressBarImage.Enabled = _radialProgressBarBackgroundImage.Enabled = isHeld;
        (_maskEquipText.SceneObject.IsActive, _reminderText.SceneObject.IsActive) = (isHeld, !isHeld);
    }

    protected override void Update()
    {
        if (Clock.Time >= _remindTime)
        {
            (_reminder.IsActive, _remindTime) = (true, null);
        }
    }

    private void OnCasingChanged(bool isCasing)
    {
        _reminder.IsActive = false;
        _remindTime = isCasing ? Clock.Time + _secondsBeforeReminder : null;
    }
}
