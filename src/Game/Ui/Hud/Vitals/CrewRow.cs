/*
 * Binds one character to a row that is shown only if he is on the local player's team without
 * being the local player himself. That answer hangs on two sources, so both subscriptions call
 * Place, and _isMate holds the latest word on the team. The other subscriptions fill in the name,
 * the bars and the state whether or not the row is visible.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>One of the player's crew: his name, armour and health, and a word when he cannot fight.</summary>
public sealed class CrewRow : ComponentPresenter<CharacterModel>
{
    [Serialized]
    internal SceneObject _shown = null!;

    [Serialized]
    internal Image _edge = null!;

    [Serialized]
    internal Text _nameText = null!;

    [Serialized]
    internal LocaliseText _stateText = null!;

    [Serialized]
    internal DamageBar _armourBar = null!;

    [Serialized]
    internal DamageBar _healthBar = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private bool _isMate;

    /// <summary>
    /// The models for name, hit points and state have to be there, as they are read without a
    /// check. Each maximum is subscribed before its current value because DamageBar clamps to the
    /// maximum it has: 80 set against a maximum of 0 would be kept as 0.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(CharacterModel model) =>
        [
            model.PlayFabDataModel!.DisplayName.Subscribe(name => _nameText.Value = name ?? ""),
            model.HitPointsModel!.MaxHealth.Subscribe(_healthBar.SetMaxValue),
            model.HitPointsModel.CurrentHealth.Subscribe(_healthBar.SetValue),
            model.HitPointsModel.MaxArmour.Subscribe(_armourBar.SetMaxValue),
            model.HitPointsModel.CurrentArmour.Subscribe(_armourBar.SetValue),
            model.CharacterStateMachine!.GetModel().CharacterState.Subscribe(ShowState),
            model.TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(isMate =>
            {
                // Stored first, since Place reads it.
                _isMate = isMate;
                Place(model);
            }),
            _simulationModel.LocalPlayer.Subscribe(_ => Place(model)),
        ];

    internal void ShowState(CharacterState state)
    {
        var (key, color) = state switch
        {
            // Whoever falls can mostly be helped up, and is out only once he cannot.
            CharacterState.Dying or CharacterState.BleedingOut => ("CREW_DOWN", UiColors.Danger),
            CharacterState.Dead => ("CREW_OUT", UiColors.Faint),
            _ => ("", UiColors.Info),
        };
        // An empty key means that he can fight, and is not looked up.
        _stateText.SetLocaliser(key is "" ? Localiser.Empty : key.Localise());
        _stateText.Text.Color = _edge.Color = color;
        // Only one who is down gets a coloured health bar; for a dead one just the word and the
        // edge turn faint.
        _healthBar.PrimaryBarImage.Color = key is "CREW_DOWN" ? color : UiColors.Text;
    }

    private void Place(CharacterModel model) =>
        _shown.IsActive = _isMate && model != _simulationModel.LocalPlayer.Value;
}

public sealed class CrewRowCollectionPresenter : CollectionPresenter<CharacterModel, CrewRow>;
