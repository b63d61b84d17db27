using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.Social;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Utils;
using Entry = RadazUvodarIderezi.Scripts.Content.MatchmakingQueueCatalogue.Entry;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>A pin on the map. Those of the next district to open are faint and cannot be pressed.</summary>
public sealed class MatchmakingQueuePresenter : ComponentPresenter<Entry>
{
    private const float NextDistrictAlpha = 0.15f;

    [Serialized]
    internal LocaliseText? _titleText;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _selectedPresenter = null!;

    [Serialized]
    internal BoolActivateSceneObjectPresenter _pvpModePresenter = null!;

    [Serialized]
    internal Image? _contestIcon;

    /// <summary>By the names of their queues.</summary>
    [Serialized]
    internal GenericDictionary<string, Sprite> _contestIcons = [];

    [AutoGet]
    internal SmartButton _viewButton = null!;

    [AutoGet]
    internal CanvasGroup _canvasGroup = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private PartyModel _partyModel = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(Entry model)
    {
        _titleText?.SetLocalisationKey(model.MatchmakingQueueName);
        if (_contestIcons.TryGetValue(model.MatchmakingQueueName, out var icon))
        {
            _contestIcon?.Sprite = icon;
        }

        var track = _progressionTrackFacade.Primary;
        yield return track
            .GetDistrictUnlockedObservable(model.District)
            .ToTuple(track.ProgressionState)
            .Subscribe(state =>
            {
                var isNext =
                    !state.Item1
                    && track.Config.GetVisibleDistrictsForLevel(state.Item2.Level).Contains(model.District);
                _viewButton.Button.Interactable = !isNext;
                _canvasGroup.Alpha = isNext ? NextDistrictAlpha : 1;
            });
        yield return _selectedPresenter.Bind(
            _globalModel.ViewedMatchmakingQueue.Select(viewed =>
                viewed?.MatchmakingQueueName == model.MatchmakingQueueName
            )
        );
        var crews = _partyModel
            .LocalPlayer.OfType<PartyMemberModel>()
            .Select(player => player.PartyStatusModel.MatchmakingQueue)
            .Traverse();
        yield return _globalModel
            .ViewedMatchmakingQueue.ToTuple(crews)
            .Subscribe(state =>
                _viewButton.Button.IsDefault =
                    (state.Item1?.MatchmakingQueueName ?? state.Item2) == model.MatchmakingQueueName
            );
        yield return _pvpModePresenter.Bind(model.NodeType == NodeType.PvP);
        yield return _viewButton
            .OnClickAsObservable()
            .Subscribe(_ => _globalModel.ViewedMatchmakingQueue.Value = model);
    }
}

public sealed class MatchmakingQueueCollectionPresenter : CollectionPresenter<Entry, MatchmakingQueuePresenter>;

/// <summary>Shows the contract behind a queue, if the queue is of its kind.</summary>
public sealed class MatchmakingQueueDetailPresenter : ComponentPresenter<Entry>
{
    [Serialized]
    internal NodeType _nodeType;

    /// <summary>Shows any kind.</summary>
    [Serialized]
    internal bool _showsAll;

    [Serialized]
    internal Engine.Scenes.SceneObject? _container;

    [Serialized]
    internal AsyncMatchConfigAssetPresenter? _matchConfigAssetPresenter;

    [Serialized]
    internal SelectContractButtonPresenter? _selectContractButtonPresenter;

    [Inject]
    private AssetLookup _assetLookup = null!;

    [Inject]
    private LoadingFacade _loadingFacade = null!;

    private ShortIdLoadingPresenter<MatchConfigAsset>? _matchConfigLoadingPresenter;

    public override IEnumerable<IDisposable> BindInternal(Entry model)
    {
        var isMine = _showsAll || model.NodeType == _nodeType;
        _container?.IsActive = isMine;
        if (!isMine)
        {
            yield break;
        }

        if (_matchConfigAssetPresenter is not null && model.PossibleMatchConfigIds is [var config, ..])
        {
            _matchConfigLoadingPresenter ??= new(_assetLookup, _loadingFacade, _matchConfigAssetPresenter);
            yield return _matchConfigLoadingPresenter.Bind(config);
        }

        if (_selectContractButtonPresenter is not null)
        {
            yield return _selectContractButtonPresenter.Bind(model);
        }
    }
}
