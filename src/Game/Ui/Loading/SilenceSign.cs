using Backend;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A quiet line that shows for as long as nothing is heard from the other end.</summary>
public abstract class SilenceSign : Component
{
    private const float FadeSeconds = 0.3f;

    [AutoGet]
    internal CanvasGroup _group = null!;

    protected abstract bool IsSilent { get; }

    protected override void Update() =>
        _group.Alpha = Scalars.MoveTowards(_group.Alpha, IsSilent ? 1 : 0, Clock.UnscaledDeltaTime / FadeSeconds);
}

/// <summary>The match stands still for a guest, and may yet go on.</summary>
public sealed class HostSilenceSign : SilenceSign
{
    /// <summary>Longer than the hiccups of a poor line.</summary>
    private const double PatienceSeconds = 1.5;

    [Inject]
    private NetworkRunner _runner = null!;

    protected override bool IsSilent => _runner.HostSilence > PatienceSeconds;
}

/// <summary>The services are away, so nothing in the menus that needs them will work.</summary>
public sealed class ServerSilenceSign : SilenceSign
{
    private BackendConnection _backend = null!;

    protected override bool IsSilent => !_backend.IsAnswering;

    protected override void Awake() => _backend = Application.Backend;
}
