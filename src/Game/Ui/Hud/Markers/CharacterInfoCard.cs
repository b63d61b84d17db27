using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>
/// The name, trade, health, armour and keys that float over a team mate, or a rival whom the player has seen. Over a
/// team mate who is down there are his name and how long he has left, wherever the player looks.
/// </summary>
public sealed class CharacterInfoCard : ComponentPresenter<CharacterModel>, IProvideCanvasVisibilityHint
{
    /// <summary>How far it stays from the edges, in canvas units.</summary>
    public const float Size = 40;

    /// <summary>How much of the height is left of one who is down.</summary>
    private const float HeightOnTheFloor = 0.2f;

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Serialized]
    internal Text _nameText = null!;

    [Serialized]
    internal Image _classIcon = null!;

    [Serialized]
    internal GenericDictionary<CharacterCategory, Sprite> _characterClassIcons = [];

    /// <summary>What takes the colour of his side, besides his name and his health.</summary>
    [Serialized]
    internal Image[] _colouredImages = [];

    [Serialized]
    internal Image _radialProgress = null!;

    [Serialized]
    internal DamageBar _healthBar = null!;

    [Serialized]
    internal ArmourLayoutGroup _armour = null!;

    [Serialized]
    internal InventoryItemPresenter _inventoryItemPresenter = null!;

    /// <summary>All but the name of one who is on his feet.</summary>
    [Serialized]
    internal SceneObject _uprightParts = null!;

    [Serialized]
    internal SceneObject _bleedOutHealthMarker = null!;

    /// <summary>The health that one who is down has left.</summary>
    [Serialized]
    internal Image _fillImage = null!;

    [Serialized]
    internal Vector3 _offset;

    [Serialized]
    internal FriendAndEnemyDescriptionAsset _friendAndEnemyDescriptionAsset = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private CharacterModel? _character;
    private bool _sameTeamAsLocalPlayer;
    private bool _identified;
    private CharacterState _currentCharacterState;
    private int _maxValue;
    private int _currentValue;
    private float? _nameWidth;

    /// <summary>Whether somebody nearer has his name there.</summary>
    public bool IsCrowded { get; set; }

    internal float Distance => _screenTracker.CurrentDistanceFromCamera;

    public bool ShouldHideCanvas =>
        _character is not { CharacterStateMachine.Object.IsValid: true }
        || !(_sameTeamAsLocalPlayer || _identified)
        || _character == _simulationModel.LocalPlayer.Value
        || _character == _simulationModel.SpectatedPlayer.Value
        || _currentCharacterState is CharacterState.Dying or CharacterState.Dead;

    private bool IsMateDown => _sameTeamAsLocalPlayer && _currentCharacterState == CharacterState.BleedingOut;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model)
    {
        // In the pool, with no canvas above its own, it has become as large as the screen.
        SceneObject.RectTransform.Pin(Anchor.Center, new Vector2(Size));
        (_character, _screenTracker.TargetTransform) = (model, model.CharacterStateMachine?.Transform);
        return
        [
            model.HitPointsModel!.MaxHealth.Subscribe(_healthBar.SetMaxValue),
            model.HitPointsModel.CurrentHealth.Subscribe(_healthBar.SetValue),
            model.HitPointsModel.MaxArmour.Subscribe(ShowMaxArmour),
            model.HitPointsModel.CurrentArmour.Subscribe(_armour.SetArmour),
            model.InteractorModel!.InteractionProgressFraction.Subscribe(done => _radialProgress.FillAmount = done),
            model.PlayFabDataModel!.DisplayName.Subscribe(name => (_nameText.Value, _nameWidth) = (name ?? "", null)),
            model.TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(isMate => ShowSide(isMate, _currentCharacterState)),
            model
                .CharacterStateMachine!.GetModel()
                .CharacterState.Subscribe(state => ShowSide(_sameTeamAsLocalPlayer, state)),
            (model.IdentifiableModel?.Identified ?? Observable.Return(false)).Subscribe(seen => _identified = seen),
            model.LoadoutModel!.CharacterCategory.Subscribe(trade => _classIcon.Sprite = _characterClassIcons[trade]),
            model.HitPointsModel.MaxHealth.Subscribe(SetMaxValue),
            model.HitPointsModel.CurrentHealth.Subscribe(SetCurrentValue),
            _inventoryItemPresenter.Bind(model),
        ];
    }

    internal void ShowSide(bool isMate, CharacterState state)
    {
        (_sameTeamAsLocalPlayer, _currentCharacterState) = (isMate, state);
        _screenTracker.SetScreenClamp(IsMateDown);

        // Where his head was would be out of view, above, for whoever looks down at him.
        _screenTracker.Offset = IsMateDown ? HeightOnTheFloor * _offset : _offset;
        (_uprightParts.IsActive, _bleedOutHealthMarker.IsActive) = (!IsMateDown, IsMateDown);
        UpdateColors();
    }

    internal void SetMaxValue(int maxValue)
    {
        _maxValue = maxValue;
        UpdateShader();
    }

    internal void SetCurrentValue(int currentValue)
    {
        _currentValue = currentValue;
        UpdateShader();
    }

    /// <summary>Whether both names are shown and touch. Once they do, it takes a little more to part them.</summary>
    internal bool Touches(CharacterInfoCard other)
    {
        const float LineHeight = 26;
        if (!_screenTracker._canvas.Enabled || !other._screenTracker._canvas.Enabled)
        {
            return false;
        }

        var apart = Vector2.Abs(
            _screenTracker._rectTransform.AnchoredPosition - other._screenTracker._rectTransform.AnchoredPosition
        );
        var gap = IsCrowded ? 16 : 4;
        return apart.X < (MeasureName() + other.MeasureName()) / 2 + gap && apart.Y < LineHeight + gap;
    }

    protected override void Update() =>
        _nameText.Enabled = IsMateDown ? !_screenTracker.GetRenderOutput().CurrentlyClamped : !IsCrowded;

    private float MeasureName() => _nameWidth ??= _nameText.PreferredWidth;

    /// <summary>A team mate who needs help is as red as an enemy.</summary>
    private void UpdateColors()
    {
        var (sides, team) = (_friendAndEnemyDescriptionAsset, NetworkTeamId.Invalid);
        var colour = sides.GetColorByTeam(team, _sameTeamAsLocalPlayer && !IsMateDown);
        _nameText.Color = _classIcon.Color = _healthBar.PrimaryBarImage.Color = colour;
        _healthBar.SecondaryBarImage.Color = sides.GetColorByTeam(team, _sameTeamAsLocalPlayer, secondary: true);
        Array.ForEach(_colouredImages, image => image.Color = colour);
    }

    private void UpdateShader() => _fillImage.FillAmount = _maxValue > 0 ? (float)_currentValue / _maxValue : 0;

    private void ShowMaxArmour(int maxArmour)
    {
        _armour.SetMaxArmour(maxArmour);
        _armour.SceneObject.IsActive = maxArmour > 0;
    }
}

/// <summary>Of those who stand side by side, only the nearest has his name over him.</summary>
[FrameOrder(ScreenTracker.Order + 1)]
public sealed class CharacterInfoCardCollectionPresenter : CollectionPresenter<CharacterModel, CharacterInfoCard>
{
    private readonly List<CharacterInfoCard> _cards = [];

    protected override void LateUpdate()
    {
        foreach (var card in _cards)
        {
            var isCrowded = false;
            foreach (var other in _cards)
            {
                isCrowded |= other != card && other.Distance < card.Distance && card.Touches(other);
            }

            card.IsCrowded = isCrowded;
        }
    }

    protected override IDisposable OnSubPresenterAdded(CharacterInfoCard subPresenter, CharacterModel model)
    {
        _cards.Add(subPresenter);
        return Disposable.Create(() => _cards.Remove(subPresenter));
    }
}
