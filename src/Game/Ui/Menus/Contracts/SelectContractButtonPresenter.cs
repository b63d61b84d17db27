using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;
using Entry = RadazUvodarIderezi.Scripts.Content.MatchmakingQueueCatalogue.Entry;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Makes what the player looks at the party's contract. Only the leader can press it.</summary>
public sealed class SelectContractButtonPresenter : ComponentPresenter<Entry>
{
    [AutoGet]
    internal SmartButton _smartButton = null!;

    /// <summary>Says what opens a locked contract.</summary>
    [Serialized]
    internal LocaliseText? _xpRequiredButtonText;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _lockedButtonPresenter = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    [Inject]
    private PartyFacade _partyFacade = null!;

    [Inject]
    private PartyModel _partyModel = null!;

    public override IEnumerable<IDisposable> BindInternal(Entry model)
    {
        var track = _progressionTrackFacade.Primary;
        var isLeader = _partyModel
            .LocalPlayer.OfType<PartyMemberModel>()
            .Select(player => player.PartyStatusModel.IsLeader)
            .Traverse();
        var isDistrictOpen = track.GetDistrictUnlockedObservable(model.District);
        var isDifficultyOpen = _globalModel
            .ViewedMatchmakingDifficulty.Select(track.GetDifficultyUnlockedObservable)
            .Traverse();

        yield return isLeader.Subscribe(leads =>
        {
            _smartButton.Button.Interactable = leads;
            _smartButton._text?.SetLocalisationKey(leads ? "CONTRACT_TAKE" : "CONTRACT_LEADER_CHOOSES");
        });
        yield return isDistrictOpen.ToTuple(isDifficultyOpen).Subscribe(_ => ShowWhatOpensIt(track, model.District));
        yield return _smartButton.OnClickAsObservable().Subscribe(_ => Select(model));
        yield return _lockedButtonPresenter.Bind(
            isLeader
                .ToTuple(isDistrictOpen, isDifficultyOpen, _partyModel.IsInParty)
                .Select(state => state is { Item2: true, Item3: true } && (state.Item1 || state.Item4))
        );
    }

    /// <summary>Names the level at which the last of what is still shut opens.</summary>
    private void ShowWhatOpensIt(ProgressionTrackComponent track, District district)
    {
        const int Never = int.MaxValue;
        var (config, difficulty) = (track.Config, _globalModel.ViewedMatchmakingDifficulty.Value);
        var level = Math.Max(
            track.IsDistrictUnlocked(district)
                ? 0
                : LevelOf(config.TryGetRewardIndex(district, out var reward), reward),
            track.IsDifficultyUnlocked(difficulty)
                ? 0
                : LevelOf(config.TryGetRewardIndex(difficulty, out reward), reward)
        );
        _xpRequiredButtonText?.SetLocaliser(
            level is 0 or Never ? "UNAVAILABLE".Localise() : "DIFFICULTY_LOCKED_DESCRIPTION".LocaliseFormat(level)
        );

        int LevelOf(bool isReward, int reward) =>
            isReward && config.TryGetRewardUnlockLevelTierIndex(reward, out var place) ? place.LevelIndex : Never;
    }

    private void Select(Entry model)
    {
        _partyFacade.SetLocalPlayerMatchmakingQueue(model.MatchmakingQueueName);
        _partyFacade.SetLocalPlayerDifficulty(_globalModel.ViewedMatchmakingDifficulty.Value);
        _uiGraphRoot.SafeGoToNode("TeamSelect");
    }
}

/// <summary>Shows the contract's sheet while the player looks at a contract.</summary>
public sealed class ViewedMatchmakingQueueViewController : Component, IPostInject
{
    [Serialized]
    internal UiView _viewedMatchmakingQueueEntryView = null!;

    [Serialized]
    internal Button _takeButton = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public void PostInject()
    {
        _viewedMatchmakingQueueEntryView.VisibilityChanged += _ => LeadFocus();
        _globalModel
            .ViewedMatchmakingQueue.Subscribe(viewed =>
            {
                if (viewed is null)
                {
                    _viewedMatchmakingQueueEntryView.Hide();
                }
                else
                {
                    _viewedMatchmakingQueueEntryView.Show();
                    LeadFocus();
                }
            })
            .AddTo(this);
    }

    /// <summary>Whoever has chosen a contract with keys is one press away from taking it, if it is open to him.</summary>
    private void LeadFocus()
    {
        var focus = Application.Ui.Focus;
        if (focus.IsVisible && focus.IsInReach(_takeButton))
        {
            focus.Selected = _takeButton;
        }
    }
}
