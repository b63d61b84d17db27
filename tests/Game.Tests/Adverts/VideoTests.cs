using Engine.Async;
using Engine.Injection;
using Engine.Input;
using Game.Tests.PlayerData;
using RadazUvodarIderezi.Scripts.Adverts;

namespace Game.Tests.Adverts;

public sealed class VideoTests : IDisposable
{
    private readonly TestServices _services = new();
    private readonly TemporaryFolder _folder = new();
    private readonly Network _network = new();
    private readonly Device _device;
    private readonly AdManager _adverts;

    public VideoTests()
    {
        _device = new Device(_services, _folder.Path);
        _adverts = _device
            .Get<Scope>()
            .BuildChild(
                "Adverts",
                builder =>
                {
                    builder.RegisterInstance<IRewardedVideoAgent>(_network);
                    builder.Register<AdManager>();
                }
            )
            .Resolve<AdManager>();
    }

    public void Dispose()
    {
        _device.Dispose();
        _folder.Dispose();
        _services.Dispose();
    }

    [Theory]
    [InlineData("none", AdResultType.NotReady, "No video now")]
    [InlineData("capped", AdResultType.PlacementCapped, "Enough for today")]
    [InlineData("fails", AdResultType.FailedRewardGranted, "The video did not play")]
    [InlineData("fails without a reason", AdResultType.Skipped, null)]
    [InlineData("throws", AdResultType.FailedRewardGranted, "The video did not play")]
    [InlineData("left early", AdResultType.Skipped, null)]
    [InlineData("watched", AdResultType.RewardGranted, null)]
    public void Every_attempt_ends_and_says_why_there_is_no_video(string course, AdResultType end, string? notice)
    {
        _network.Course = course;
        _network.Offer(course != "none");

        var first = _adverts.TryToShowRewardVideo(waitForReady: false, PlacementType.SafeTimer);
        var second = _adverts.TryToShowRewardVideo(waitForReady: false, PlacementType.SafeTimer);
        foreach (var attempt in new[] { first, second })
        {
            if (notice is not null)
            {
                _device.Until(() => _device.Screen.ShownTexts.Contains(notice));
                _device.Frames.Pass(1);
                _device.Screen.Press(Key.Return);
            }

            _device.Await(() => attempt).ResultType.ShouldBe(end);
        }

        _network.MostAtOnce.ShouldBeLessThanOrEqualTo(1);
    }

    [Fact]
    public void A_video_that_comes_too_late_does_not_start()
    {
        var attempt = _adverts.TryToShowRewardVideo(waitForReady: true, PlacementType.FreeCash);
        _device.Frames.Pass(31);
        _network.Offer(true);
        _device.Frames.Pass(1);

        _device.Screen.Press(Key.Return);
        (_device.Await(() => attempt).ResultType, _network.MostAtOnce).ShouldBe((AdResultType.NotReady, 0));
    }

    /// <summary>A network of adverts whose videos take a second.</summary>
    private sealed class Network : IRewardedVideoAgent
    {
        private int _playing;

        public event Action? SdkInitializationCompleted;
        public event Action? RewardedVideoAdOpened;
        public event Action<IronSourcePlacement?>? RewardedVideoAdClicked;
        public event Action? RewardedVideoAdClosed;
        public event Action<bool>? RewardedVideoAvailabilityChanged;
        public event Action? RewardedVideoAdStarted;
        public event Action? RewardedVideoAdEnded;
        public event Action<IronSourcePlacement?>? RewardedVideoAdRewarded;
        public event Action<IronSourceError?>? RewardedVideoAdShowFailed;

        public string Course { get; set; } = "watched";
        public int MostAtOnce { get; private set; }
        public bool IsRewardedVideoAvailable => false;

        public void Init() => SdkInitializationCompleted?.Invoke();

        public void Offer(bool isAvailable) => RewardedVideoAvailabilityChanged?.Invoke(isAvailable);

        public bool IsRewardedVideoPlacementCapped(string placementName) => Course == "capped";

        public void ShowRewardedVideo(string placementName)
        {
            switch (Course)
            {
                case "throws":
                    throw new InvalidOperationException("No picture.");
                case "fails":
                    RewardedVideoAdShowFailed?.Invoke(new(7, "No picture."));
                    break;
                case "fails without a reason":
                    RewardedVideoAdShowFailed?.Invoke(null);
                    break;
                default:
                    Play(new(placementName, "", 0)).Forget();
                    break;
            }
        }

        private async Task Play(IronSourcePlacement placement)
        {
            MostAtOnce = Math.Max(MostAtOnce, ++_playing);
            RewardedVideoAdOpened?.Invoke();
            RewardedVideoAdStarted?.Invoke();
            await Frame.DelayUnscaled(TimeSpan.FromSeconds(1));
            RewardedVideoAdClicked?.Invoke(placement);
            RewardedVideoAdEnded?.Invoke();
            RewardedVideoAdClosed?.Invoke();
            _playing--;
            if (Course == "watched")
            {
                await Frame.DelayUnscaled(TimeSpan.FromSeconds(0.1));
                RewardedVideoAdRewarded?.Invoke(placement);
            }
        }
    }
}
