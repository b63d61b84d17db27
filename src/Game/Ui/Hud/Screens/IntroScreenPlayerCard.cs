using Engine.Content;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Somebody who has come, in the colour of his side.</summary>
public sealed class IntroScreenPlayerCard : ComponentPresenter<CharacterModel>
{
    [Serialized]
    internal Text _playerName = null!;

    [Serialized]
    internal Graphic[] _sideMarks = [];

    public override IEnumerable<IDisposable> BindInternal(CharacterModel model) =>
        [
            model.PlayFabDataModel!.DisplayName.Subscribe(name => _playerName.Value = name ?? ""),
            model.TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(ShowSide),
        ];

    internal void ShowSide(bool isFriendly) =>
        Array.ForEach(_sideMarks, mark => mark.Color = isFriendly ? UiColors.Accent : UiColors.Danger);
}

/// <summary>The player's own side first.</summary>
public sealed class IntroScreenPlayerCards : CollectionPresenter<CharacterModel, IntroScreenPlayerCard>
{
    public override int Compare(CharacterModel? x, CharacterModel? y) => IsFriendly(y).CompareTo(IsFriendly(x));

    protected override IDisposable OnSubPresenterAdded(IntroScreenPlayerCard subPresenter, CharacterModel model) =>
        model.TeamOwnerModel.IsOnLocalPlayerTeam.Subscribe(_ => ScheduleSort());

    private static bool IsFriendly(CharacterModel? character) =>
        character?.TeamOwnerModel.IsOnLocalPlayerTeam.Value == true;
}
