using System.Reactive.Disposables;
using Engine.Reactive;
using static RadazUvodarIderezi.Scripts.Content.LoadingTipData;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial class LoadingTipRoot
{
    /// <summary>
    /// Changes the tip for as long as one is on screen. The first run has the beginners' tips in their order; later ones
    /// have all, at random, and none again before each has had its turn.
    /// </summary>
    public sealed class Model : IDisposable
    {
        private readonly SerialDisposable _currentTimer = new();
        private readonly HashSet<LoadingTip> _tipsAlreadyShown = [];
        private readonly HashSet<LoadingTipPresenter> _currentPresenters = [];
        private IReadOnlyList<LoadingTip> _usualTips = [];
        private IReadOnlyList<LoadingTip> _contestTips = [];
        private int _currentIndex = -1;
        private bool _inFTUE;

        public Model() => CurrentTipActive.Subscribe(_ => NextTip());

        /// <summary>The tip that is shown. Before the first it has no key.</summary>
        public ReactiveProperty<LoadingTip> CurrentTip { get; } = new();

        public ReactiveProperty<bool> CurrentTipActive { get; } = new();

        /// <summary>Whether a contest is being loaded, where hardly anything is true that helps in a heist.</summary>
        public bool IsForContest { get; set; }

        public IReadOnlyList<LoadingTip> LoadingTips => IsForContest ? _contestTips : _usualTips;

        public void InitializeModel(bool isFirstRun, LoadingTipDataAsset? asset)
        {
            _inFTUE = isFirstRun;
            _usualTips = Usable(asset?.LoadingTipData.AllLoadingTips);
            _contestTips = Usable(asset?.LoadingTipData.ContestTips);
            NextTip();

            List<LoadingTip> Usable(IEnumerable<LoadingTip>? tips) =>
                [
                    .. (tips ?? []).Where(tip =>
                        !string.IsNullOrEmpty(tip.Key) && tip.TimeToDisplay >= 1 && (tip.IncludeInFTUE || !isFirstRun)
                    ),
                ];
        }

        public void UpdatePresenter(LoadingTipPresenter presenter, bool isActive)
        {
            _ = isActive ? _currentPresenters.Add(presenter) : _currentPresenters.Remove(presenter);
            CurrentTipActive.Value = _currentPresenters.Count > 0;
        }

        public void NextTip()
        {
            _currentTimer.Disposable = null;
            if (LoadingTips.Count == 0 || !CurrentTipActive.Value)
            {
                return;
            }

            _currentIndex = _inFTUE ? (_currentIndex + 1) % LoadingTips.Count : DrawUnseen();
            CurrentTip.Value = LoadingTips[_currentIndex];
            _currentTimer.Disposable = Streams
                .Timer(TimeSpan.FromSeconds(CurrentTip.Value.TimeToDisplay))
                .Subscribe(_ => NextTip());
        }

        public void Dispose() => _currentTimer.Dispose();

        private int DrawUnseen()
        {
            var tips = LoadingTips;
            if (tips.All(_tipsAlreadyShown.Contains))
            {
                _tipsAlreadyShown.ExceptWith(tips);
            }

            // Not the application's generator, whose draws the peers of a match have to share.
            var unseen = Enumerable.Range(0, tips.Count).Where(i => !_tipsAlreadyShown.Contains(tips[i])).ToList();
            var index = unseen[Random.Shared.Next(unseen.Count)];
            _tipsAlreadyShown.Add(tips[index]);
            return index;
        }
    }
}
