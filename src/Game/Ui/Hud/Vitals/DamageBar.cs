using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A bar for a range of points, with a trail that shows what has just been lost.</summary>
public sealed class DamageBar : Component
{
    [Serialized]
    internal Image _primaryBarImage = null!;

    [Serialized]
    internal Image _secondaryBarImage = null!;

    /// <summary>Seconds in which the trail behind the value would drain a whole bar.</summary>
    [Serialized]
    internal float _secondaryBarReactionSeconds = 1;

    [Serialized]
    internal float _secondaryBarTolerance = 0.001f;

    private int _currentValue;

    public Image PrimaryBarImage => _primaryBarImage;
    public Image SecondaryBarImage => _secondaryBarImage;
    public int MinValue { get; set; }
    public int MaxValue { get; set; }

    /// <summary>The bar of the next higher range, whose trail drains first.</summary>
    public DamageBar? NextBar { get; set; }

    public void SetValue(int value)
    {
        _currentValue = value > MaxValue ? MaxValue : Math.Max(value, MinValue);
        AdjustPrimaryBar();
    }

    public void SetMaxValue(int value)
    {
        if (value < MinValue)
        {
            Application.Log.Warning("Max value on damage bar cannot be set less than min value");
            return;
        }

        MaxValue = value;
        AdjustPrimaryBar();
    }

    protected override void OnEnable()
    {
        // A value that has not changed while the bar was hidden is not sent again.
        AdjustPrimaryBar();
        _secondaryBarImage.FillAmount = _primaryBarImage.FillAmount;
    }

    protected override void OnDisable() => _primaryBarImage.FillAmount = _secondaryBarImage.FillAmount = 1;

    protected override void Update()
    {
        var (value, trail) = (_primaryBarImage.FillAmount, _secondaryBarImage.FillAmount);
        if (Math.Abs(value - trail) <= _secondaryBarTolerance)
        {
            PauseUpdates();
        }
        else if (!(NextBar?._secondaryBarImage.FillAmount >= _secondaryBarTolerance))
        {
            _secondaryBarImage.FillAmount = Scalars.MoveTowards(
                trail,
                value,
                Clock.DeltaTime / _secondaryBarReactionSeconds
            );
        }
    }

    private void AdjustPrimaryBar()
    {
        if (MaxValue - MinValue < 1)
        {
            return;
        }

        _primaryBarImage.FillAmount = (float)(_currentValue - MinValue) / (MaxValue - MinValue);
        _secondaryBarImage.FillAmount = Math.Max(_secondaryBarImage.FillAmount, _primaryBarImage.FillAmount);
        ResumeUpdates();
    }
}
