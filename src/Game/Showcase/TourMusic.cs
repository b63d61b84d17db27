/*
 * Chooses a mood each frame from whether the visitor is walking, whether the heist bank has
 * loaded, and how many shots were fired and how lately. Play acts only when the mood changes.
 * Until the bank is there the mood stays null, so the theme goes on playing into the first walk.
 */
using Engine.Async;
using Engine.Audio;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>The theme while the menu is up; on a walk, the music of a heist, which follows the visitor's trigger.</summary>
public sealed class TourMusic : Component
{
    private const float ThemeFadeSeconds = 1.5f;
    private const int ShotsForAnAssault = 12;
    private const float AssaultSeconds = 34;
    private const float CalmAfterSeconds = 68;

    [Serialized]
    internal AudioSource _theme = null!;

    [Serialized]
    internal MusicManager _manager = null!;

    /// <summary>Large, and not needed before the first walk.</summary>
    [Serialized]
    internal AssetReference<SoundBankAsset> _heistMusic = null!;

    [Serialized]
    internal Visitor _visitor = null!;

    private Task? _loading;
    private SoundBankAsset? _bank;
    private int _shots;
    private float _lastShotTime;

    /// <summary>The name that its intro and loop begin with; null while the theme plays.</summary>
    public string? Mood { get; private set; }

    private bool IsWalking => _visitor.SceneObject.IsActive;

    protected override void Awake() => _visitor.Fired += _ => (_shots, _lastShotTime) = (_shots + 1, Clock.Time);

    protected override void Update()
    {
        // The task is kept, so loading starts only once and later walks use the same bank.
        if (IsWalking && _loading is null)
        {
            (_loading = LoadAsync()).Forget();
        }

        var silence = Clock.Time - _lastShotTime;
        // The count restarts when the walk ends or after 68 seconds without a shot, which brings
        // back "Stealth".
        _shots = IsWalking && silence < CalmAfterSeconds ? _shots : 0;
        // The order of the cases matters. The first shot gives "Anticipation" and the twelfth
        // "Assault"; after more than 34 quiet seconds comes "Control". One shot during "Control"
        // goes straight to "Assault", even if fewer than 12 have been fired.
        Play(
            !IsWalking || _bank is null ? null
            : _shots == 0 ? "Stealth"
            : silence > AssaultSeconds ? "Control"
            : _shots < ShotsForAnAssault && Mood != "Control" && Mood != "Assault" ? "Anticipation"
            : "Assault"
        );
        _theme.Volume = Scalars.MoveTowards(
            _theme.Volume,
            Mood is null ? 1 : 0,
            Clock.UnscaledDeltaTime / ThemeFadeSeconds
        );
    }

    private async Task LoadAsync() =>
        _bank = (await Application.Content.LoadAsync(_heistMusic, DestroyToken)).AddTo(this).Value;

    private void Play(string? mood)
    {
        if (mood == Mood)
        {
            return;
        }

        Mood = mood;
        if (mood is null)
        {
            _manager.StopMusic();
            return;
        }

        // The bank is loaded by now, because Update passes null until it is.
        _bank!.TryFind($"{mood}Intro", out var intro);
        _bank.TryFind($"{mood}Loop", out var loop);
        // The intro cuts off what is playing, and the loop waits its turn behind it.
        _manager.EnqueueMusicClip(intro.RuntimeSoundConfig, interrupt: true);
        _manager.EnqueueMusicClip(loop.RuntimeSoundConfig, interrupt: false);
        _manager.PlayMusic();
    }
}
