using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The name, trade, health and armour that float over a living team mate, or a rival whom the player has seen.</summary>
public sealed class CharacterInfoCard : ComponentPresenter<CharacterModel>, IProvideCanvasVisibilityHint
{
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
    internal Vector3 _offset;

    [Serialized]
    internal FriendAndEnemyDescriptionAsset _friendAndEnemyDescriptionAsset = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private CharacterModel? _character;

    public bool ShouldHideCanvas =>
        _character is not { CharacterStateMachine: { Object.IsValid: true } states }
        || !(
            _character.TeamOwnerModel.IsOnLocalPlayerTeam.Value
            || _character.IdentifiableModel is { Identified.Value: true }
        )
        || _character == _simulationModel.LocalPlayer.Value
        || _character == _simulationModel.SpectatedPlayer.Value
        || states.GetSimulationOutput().CurrentState is CharacterState.Dying or CharacterState.Dead;

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model)
    {
        (_character, _screenTracker.Offset, _screenTracker.TargetTransform) = (
            model,
            _offset,
            model.CharacterStateMachine?.Transform
        );
        return
        [
            model.PlayFabDataModel!.DisplayName.Subscribe(name => _nameText.Value = name ?? ""),
            model.HitPointsModel!.MaxHealth.Subscribe(_healthBar.SetMaxValue),
            model.HitPointsModel.CurrentHealth.Subscribe(_healthBar.SetValue),
            model.HitPointsModel.MaxArmour.Subscribe(ShowMaxArmour),
            model.HitPointsModel.CurrentArmour.Subscribe(_armour.SetArmour),
            model.InteractorModel!.InteractionProgressFraction.Subscribe(done => _radialProgress.FillAmount = done),
            model.LoadoutModel!.CharacterCategory.Subscribe(trade => _classIcon.Sprite = _characterClassIcons[trade]),
            model.TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(ShowSide),
        ];
    }

    internal void ShowSide(bool isOnLocalPlayerTeam)
    {
        var (sides, team) = (_friendAndEnemyDescriptionAsset, NetworkTeamId.Invalid);
        var colour = sides.GetColorByTeam(team, isOnLocalPlayerTeam);
        _nameText.Color = _classIcon.Color = _healthBar.PrimaryBarImage.Color = colour;
        _healthBar.SecondaryBarImage.Color = sides.GetColorByTeam(team, isOnLocalPlayerTeam, secondary: true);
        Array.ForEach(_colouredImages, image => image.Color = colour);
    }

    private void ShowMaxArmour(int maxArmour)
    {
        _armour.SetMaxArmour(maxArmour);
        _armour.SceneObject.IsActive = maxArmour > 0;
    }
}

public sealed class CharacterInfoCardCollectionPresenter : CollectionPresenter<CharacterModel, CharacterInfoCard>;
