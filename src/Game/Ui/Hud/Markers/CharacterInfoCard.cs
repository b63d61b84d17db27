using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The name, trade, health and armour that float over a living team mate.</summary>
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

    [Serialized]
    internal Image _radialProgress = null!;

    [Serialized]
    internal DamageBar _healthBar = null!;

    [Serialized]
    internal ArmourLayoutGroup _armour = null!;

    [Serialized]
    internal Vector3 _offset;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private CharacterModel? _character;

    public bool ShouldHideCanvas =>
        _character
            is not {
                TeamOwnerModel.IsOnLocalPlayerTeam.Value: true,
                CharacterStateMachine: { Object.IsValid: true } states
            }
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
        ];
    }

    private void ShowMaxArmour(int maxArmour)
    {
        _armour.SetMaxArmour(maxArmour);
        _armour.SceneObject.IsActive = maxArmour > 0;
    }
}

public sealed class CharacterInfoCardCollectionPresenter : CollectionPresenter<CharacterModel, CharacterInfoCard>;
