/*
 * Shows one player's name, portrait and side. Initialize stores the model before binding it, which
 * lets the owner of several cards find one by its player, and ties the binding to the card's own
 * lifetime. The background then follows each report of whether the player is on the local team.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The card of somebody who has joined the match, in the colour of his side.</summary>
public sealed class IntroScreenPlayerCard : ComponentPresenter<CharacterModel>
{
    [Serialized]
    internal Text _playerName = null!;

    [Serialized]
    internal CharacterPresenter _portrait = null!;

    [Serialized]
    internal Image _background = null!;

    [Serialized]
    internal Sprite _friendlyTeamBackgroundSprite = null!;

    [Serialized]
    internal Sprite _enemyTeamBackgroundSprite = null!;

    public CharacterModel? CharacterModel { get; private set; }

    public void Initialize(CharacterModel player) => this.Bind(CharacterModel = player).AddTo(this);

    /// <summary>
    /// A null name becomes empty text. The PlayFab data must be there by now, while a missing
    /// loadout merely hands the portrait a null id.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(CharacterModel model) =>
        [
            model.PlayFabDataModel!.DisplayName.Subscribe(name => _playerName.Value = name ?? ""),
            model.TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(ShowSide),
            _portrait.Bind(model.LoadoutModel?.CharacterShortId),
        ];

    internal void ShowSide(bool isFriendly) =>
        _background.Sprite = isFriendly ? _friendlyTeamBackgroundSprite : _enemyTeamBackgroundSprite;
}
