using Engine.Time;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Answers pings, warns of players who have fallen silent, and tells how the server is doing.</summary>
internal sealed class Pulse : GlobalEventListener
{
    private const float SecondsOfSilence = 2.5f;
    private const float SecondsBetweenReports = 5;

    private readonly Dictionary<int, float> _heardAt = [];
    private readonly Span _update = new();
    private readonly Span _ticks = new();
    private readonly Span _lateUpdate = new();
    private readonly Span _draw = new();
    private float _reportAt = SecondsBetweenReports;
    private bool _isWarning;

    /// <summary>Whether nothing has come from a player for a while, though the line still counts as whole.</summary>
    public bool IsSilent(int peer) => _heardAt.TryGetValue(peer, out var time) && Clock.Time - time > SecondsOfSilence;

    public override void Disconnected(int inPeer) => _heardAt.Remove(inPeer);

    public override void OnEvent(PS_PingServerEvent inEvent)
    {
        _heardAt[inEvent.Raiser] = Clock.Time;
        var answer = PS_PingServerEvent.Raise(inEvent.Raiser);
        answer.SequenceNumber = inEvent.SequenceNumber;
        answer.Send();
    }

    protected override void Start() => Application.Loop.IsMeasuring = true;

    protected override void Update()
    {
        _update.Add(Application.Loop.CostOf(FramePhase.Update));
        _ticks.Add(Application.Loop.CostOf(FramePhase.Ticks));
        _lateUpdate.Add(Application.Loop.CostOf(FramePhase.LateUpdate));
        _draw.Add(Application.Loop.CostOf(FramePhase.Draw));
        Warn(_heardAt.Keys.Any(IsSilent));
        if (Clock.Time >= _reportAt)
        {
            _reportAt = Clock.Time + SecondsBetweenReports;
            Report();
        }
    }

    private void Warn(bool isSilent)
    {
        if (_isWarning == isSilent)
        {
            return;
        }

        _isWarning = isSilent;
        var warning = LegacyNetDisconnectWarningEvent.Raise();
        warning.SetActive = isSilent;
        warning.Send();
    }

    private void Report()
    {
        var status = G_ServerStatusEvent.Raise();
        (status.FixedMin, status.FixedMax) = ((int)_ticks.Least, (int)_ticks.Most);
        (status.UpdateMin, status.UpdateMax) = ((int)_update.Least, (int)_update.Most);
        status.UpdateAverage = (int)((_update.Least + _update.Most) / 2);
        status.Send();

        var costs = G_ServerProfilerEvent.Raise();
        (costs.UpdateMin, costs.UpdateMax) = (_update.Least, _update.Most);
        (costs.FixedUpdateMin, costs.FixedUpdateMax) = (_ticks.Least, _ticks.Most);
        (costs.LateUpdateMin, costs.LateUpdateMax) = (_lateUpdate.Least, _lateUpdate.Most);
        (costs.CameraUpdateMin, costs.CameraUpdateMax) = (_draw.Least, _draw.Most);
        costs.Send();
        _update.Clear();
        _ticks.Clear();
        _lateUpdate.Clear();
        _draw.Clear();
    }

    /// <summary>The shortest and the longest time that something took, in milliseconds.</summary>
    private sealed class Span
    {
        public float Least { get; private set; }
        public float Most { get; private set; }

        public void Add(TimeSpan cost)
        {
            var milliseconds = (float)cost.TotalMilliseconds;
            (Least, Most) =
                Most == 0
                    ? (milliseconds, milliseconds)
                    : (MathF.Min(Least, milliseconds), MathF.Max(Most, milliseconds));
        }

        public void Clear() => (Least, Most) = (0, 0);
    }
}
