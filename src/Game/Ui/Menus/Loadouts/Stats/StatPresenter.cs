using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>One number of an item against what it is compared with: a bar with gain or loss, or a line of text.</summary>
public sealed class StatPresenter : ComponentPresenter<StatModel>
{
    private const float Infinite = -1;

    [Serialized]
    internal Text _nameText = null!;

    [Serialized]
    internal Text _baseText = null!;

    /// <summary>The size of what is for the better, without a sign. Its parent is shown for that only.</summary>
    [Serialized]
    internal Text _positiveText = null!;

    /// <summary>The same for what is for the worse.</summary>
    [Serialized]
    internal Text _negativeText = null!;

    /// <summary>Beside both, and pointing where the number has gone: a shorter reload is for the better.</summary>
    [Serialized]
    internal Image[] _arrows = [];

    [Serialized]
    internal Sprite _moreSprite = null!;

    [Serialized]
    internal Sprite _lessSprite = null!;

    [Serialized]
    internal FillBar _bar = null!;

    /// <summary>Stands along the bar where upgrades can bring the number.</summary>
    [Serialized]
    internal RectTransform? _maxPotential;

    /// <summary>Holds all that makes a number, and is hidden for a line of text.</summary>
    [Serialized]
    internal SceneObject _baseSceneObject = null!;

    [Serialized]
    internal Text _descriptionText = null!;

    /// <summary>Whether the row is there for a number that changes only.</summary>
    [Serialized]
    internal bool _isForChanges;

    [Inject]
    private LocalisationFacade _localisation = null!;

    public override IEnumerable<IDisposable> BindInternal(StatModel model)
    {
        _baseSceneObject.IsActive = !model.descriptionOnly;
        _descriptionText.SceneObject.IsActive = model.descriptionOnly;
        _localisation.Localise(model.descriptionOnly ? _descriptionText : _nameText, model.NameKey);
        if (!model.descriptionOnly)
        {
            yield return _localisation.CurrentLanguage.Subscribe(_ => ShowNumbers(model));
        }
    }

    private void ShowNumbers(StatModel model)
    {
        var (before, after) = (model.BasePercentage, model.ComparePercentage);
        var (isGain, isLoss) = (after > before, after < before);
        _bar.Compare(isGain || isLoss ? before : after, after);
        var format = _localisation.HasText(model.FormatKey)
            ? _localisation.Localise(model.FormatKey.Localise())
            : "{0:0.##}";
        _baseText.Value = model.BaseValue == Infinite ? "∞" : Format(format, model.CompareValue);

        // The unit is told once, and what is too little for its number is no difference.
        var number = format[format.IndexOf('{')..(format.IndexOf('}') + 1)];
        var difference = Format(number, Math.Abs(model.CompareValue - model.BaseValue));
        var isTold = (isGain || isLoss) && difference != Format(number, 0);
        (_positiveText.Value, _negativeText.Value) = (difference, difference);
        _positiveText.SceneObject.Parent!.IsActive = isGain && isTold;
        _negativeText.SceneObject.Parent!.IsActive = isLoss && isTold;
        Array.ForEach(
            _arrows,
            arrow => arrow.Sprite = model.CompareValue > model.BaseValue ? _moreSprite : _lessSprite
        );
        SceneObject.IsActive = isTold || !_isForChanges;
        ShowMaxPotential(Math.Clamp(model.MaxPotentialPercentage, 0, 1));
    }

    private void ShowMaxPotential(float share)
    {
        if (_maxPotential.IsAlive())
        {
            _maxPotential.SceneObject.IsActive = share > 0;
            _maxPotential.AnchorMin = _maxPotential.AnchorMin with { X = share };
            _maxPotential.AnchorMax = _maxPotential.AnchorMax with { X = share };
        }
    }

    private string Format(string format, float value) => string.Format(_localisation.Culture, format, value);
}
