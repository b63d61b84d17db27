/*
 * Turns wishes for ambient or battle music into fades on a single AudioSource. The static Play and
 * Stop methods store the wanted categories in a State that belongs to the application, not to the
 * component. The HandleMusic loop compares them with what plays and calls PlayMusic on a
 * difference; ChangeMusic then fades out, swaps the clip and fades in. OnBattleUpdate derives the
 * battle wish from the number of fighters. An overtaken routine is not stopped from outside: it
 * carries a number and gives way once the counter has moved on.
 */
using Engine.Async;
using Engine.Audio;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Springs.Linear;

namespace Legacy.Sound;

/// <summary>
/// Plays quiet music, and other music while people fight. Twice a second it compares what is wanted with what plays,
/// and fades from one to the other. The newest in the game takes the place of any other.
/// </summary>
public sealed class MusicManager : Component
{
    private const float CheckTime = 0.5f;
    /// <summary>
    /// Seconds without any fighter before the battle music is given up.
    /// </summary>
    private const float TimeToCalmDown = 10;

    [Serialized]
    internal AudioSnapshot? DefaultAudioSnapshot;

    [Serialized]
    internal List<AudioClip?> m_Ambient = [];

    [Serialized]
    internal List<AudioClip?> m_BattleLow = [];

    [Serialized]
    internal List<AudioClip?> m_BattleHigh = [];

    /// <summary>So many have to fight for any battle music.</summary>
    [Serialized]
    internal int m_TensionCount = 2;

    /// <summary>Above it there may be the music of a large battle, and from the next one on there always is.</summary>
    [Serialized]
    internal int m_BigBattleCountMin = 4;

    [Serialized]
    internal int m_BigBattleCountMax = 6;

    [Serialized]
    internal float m_MusicFadeInDuration = 1;

    [Serialized]
    internal float m_MusicFadeOutDuration = 3;

    [Serialized]
    internal float m_VolumeMultiplier = 1;

    /// <summary>
    /// The place last played in each list, indexed by the value of MusicType, so a new type needs a
    /// longer array.
    /// </summary>
    private readonly int[] m_CurrentClips = new int[4];
    private FloatSpring m_VolumeSpring = null!;
    private AudioSource m_MusicAudioSource = null!;
    private bool m_WantToRun;
    /// <summary>
    /// Number of the newest ChangeMusic; a routine with a lower one has been overtaken.
    /// </summary>
    private int m_CoroutineID;
    private int m_StopBattleMusicCoroutineID;
    /// <summary>
    /// The largest number of fighters since the fight began, not the present one. It returns to 0
    /// only when nobody fights.
    /// </summary>
    private int m_CombatantsInBattle;

    public enum MusicType
    {
        None = 0,
        Ambient = 1,
        BattleLow = 2,
        BattleHigh = 3,
    }

    public static bool IsReady => Current.IsReady;

    private static State Current => Engine.Application.Current.Facility<State>();

    public static bool PlayAmbientMusic(MusicType inCategoryID)
    {
        // Only stores the wish, so true does not mean that anything plays yet.
        Current.m_AmbientCategoryID = inCategoryID;
        return true;
    }

    /// <summary>Leaves it to the next check.</summary>
    public static void StopAmbientMusicLazy() => Current.m_AmbientCategoryID = MusicType.None;

    public static void StopAmbientMusic()
    {
        StopAmbientMusicLazy();
        // Begins the fade to silence now instead of at the next check.
        Current.m_THIS?.PlayMusic(MusicType.None);
    }

    public static bool PlayBattleMusic(MusicType inCategoryID)
    {
        Current.m_BattleCategoryID = inCategoryID;
        return true;
    }

    public static void StopBattleMusic() => Current.m_BattleCategoryID = MusicType.None;

    public static void ForcePlayBattleMusic(bool inWantBattleHigh)
    {
        if (Current.m_THIS is { } manager)
        {
            // Without clips for a large battle the wish falls back to BattleLow.
            PlayBattleMusic(inWantBattleHigh && manager.CanPlayBattleHigh ? MusicType.BattleHigh : MusicType.BattleLow);
        }
    }

    public static void SetDefaultSnapShot(float inTimeToReach) =>
        Current.m_THIS?.DefaultAudioSnapshot?.TransitionTo(inTimeToReach);

    public static bool IsPlayingBattleMusic() =>
        Current.m_ActuallyPlaying is MusicType.BattleLow or MusicType.BattleHigh;

    /// <summary>
    /// Playing alone is not enough: once the wish has changed this is false, even while the old
    /// music still sounds, so the category can be asked for again.
    /// </summary>
    public static bool IsPlayingBattleMusic(MusicType inCategory) =>
        Current.m_ActuallyPlaying == inCategory && Current.m_BattleCategoryID == inCategory;

    /// <summary>
    /// A battle hides the ambient wish without erasing it, so the ambient music returns by itself
    /// when the battle category is None again.
    /// </summary>
    public static MusicType SelectMusicToPlay() =>
        Current.m_BattleCategoryID is not MusicType.None and var battle ? battle : Current.m_AmbientCategoryID;

    public bool CanPlayBattleLow => m_BattleLow.Count > 0;
    public bool CanPlayBattleHigh => m_BattleHigh.Count > 0;

    /// <summary>To be called whenever somebody joins a fight or leaves it.</summary>
    /// <param name="inCombatants">How many fight now.</param>
    public void OnBattleUpdate(int inCombatants)
    {
        // Outdates a stop that is still counting down, so a fight that flares up within the ten
        // seconds keeps its music.
        m_StopBattleMusicCoroutineID++;
        // Chance is drawn only when the number exceeds the peak so far. Otherwise every leaving
        // and rejoining would be another draw, and a large battle would become likelier with each
        // call.
        var isBig = CanPlayBattleHigh && inCombatants > m_CombatantsInBattle && CanPlayBigBattleMusic(inCombatants);
        if (inCombatants == 0 && IsPlayingBattleMusic())
        {
            StartRoutine(StopBattleMusicDelayed(m_StopBattleMusicCoroutineID));
        }
        else if (CanPlayBattleLow && inCombatants >= m_TensionCount && !isBig && !IsPlayingBattleMusic())
        {
            PlayBattleMusic(MusicType.BattleLow);
        }
        else if (isBig && !IsPlayingBattleMusic(MusicType.BattleHigh))
        {
            PlayBattleMusic(MusicType.BattleHigh);
        }

        m_CombatantsInBattle = inCombatants == 0 ? 0 : Math.Max(inCombatants, m_CombatantsInBattle);
    }

    /// <summary>
    /// With the defaults 4 and 6, four fighters give false, five give (5 - 4) / 2 = 0.5 as the
    /// chance, and six give 1. The maximum has to lie above the minimum.
    /// </summary>
    public bool CanPlayBigBattleMusic(int inCount) =>
        inCount > m_BigBattleCountMin
        && Application.Random.Value()
            <= Scalars.Clamp01((inCount - m_BigBattleCountMin) / (float)(m_BigBattleCountMax - m_BigBattleCountMin));

    /// <summary>
    /// The counter rises before the routine is made, so every earlier ChangeMusic is outdated from
    /// this call on.
    /// </summary>
    public void PlayMusic(MusicType inType) => StartRoutine(ChangeMusic(inType, ++m_CoroutineID));

    protected override void Awake()
    {
        // The former manager goes first, and the shared state is then reset, because it outlives
        // the component and would still hold that one's wishes.
        Current.m_THIS.OrNull()?.SceneObject.Destroy();
        m_VolumeSpring = new(1 / m_MusicFadeInDuration, 0, 0, -1);
        (Current.m_AmbientCategoryID, Current.m_BattleCategoryID) = (MusicType.Ambient, MusicType.None);
        (Current.m_ActuallyPlaying, Current.IsReady) = (MusicType.None, false);
        m_MusicAudioSource = SceneObject.Require<AudioSource>();
        (m_MusicAudioSource.Volume, m_MusicAudioSource.PlayOnAwake, m_MusicAudioSource.Loop) = (0, false, true);
        m_MusicAudioSource.Output ??= AudioMixerController.GetGroup(AudioMixerController.AudioGroup.Music);
        Current.m_THIS = this;
    }

    protected override void OnEnable()
    {
        m_WantToRun = true;
        StartRoutine(HandleMusic());
    }

    protected override void OnDisable() => m_WantToRun = false;

    protected override void OnDestroy()
    {
        // A manager that has already been replaced must not clear the state of its successor.
        if (Current.m_THIS == this)
        {
            (Current.m_THIS, Current.IsReady) = (null, false);
        }
    }

    private IEnumerable<Wait> HandleMusic()
    {
        // Without a loader on the object the pattern does not match, and there is no waiting.
        yield return Wait.While(() => SceneObject.Get<IMusicLoader>() is { IsAllLoaded: false });
        Current.IsReady = true;
        while (m_WantToRun)
        {
            var type = SelectMusicToPlay();
            if (type != Current.m_ActuallyPlaying)
            {
                // Noted before the fade has begun, or the next check would find the same
                // difference and start the change again.
                Current.m_ActuallyPlaying = type;
                PlayMusic(type);
                // Gives a new piece time to fade in before the wish is compared again: with the
                // defaults 1 + 0.5 seconds, after a change to None only 0.5.
                yield return Wait.Seconds(type == MusicType.None ? 0 : m_MusicFadeInDuration);
            }

            yield return Wait.Seconds(CheckTime);
        }
    }

    private IEnumerable<Wait> ChangeMusic(MusicType type, int id)
    {
        if (m_MusicAudioSource.IsPlaying)
        {
            yield return Wait.For(StartRoutine(ChangeVolumeTo(0, m_MusicFadeOutDuration, id)));
        }

        // The fade out may have taken seconds. If another change was asked for meanwhile, that one
        // chooses the clip.
        if (id != m_CoroutineID)
        {
            yield break;
        }

        m_MusicAudioSource.Stop();
        m_MusicAudioSource.Clip = TakeNextClip(type);
        if (m_MusicAudioSource.Clip is not null)
        {
            m_MusicAudioSource.Play();
        }

        yield return Wait.For(StartRoutine(ChangeVolumeTo(1, m_MusicFadeInDuration, id)));
    }

    /// <summary>A fade that a newer one overtakes jumps to where that one goes.</summary>
    private IEnumerable<Wait> ChangeVolumeTo(float volume, float duration, int id)
    {
        m_VolumeSpring.SetAcceleration(1 / duration);
        m_VolumeSpring.m_TargetValue = volume;
        // Ends within 0.05 of the target; the lines after the loop cover the rest in one step.
        while (id == m_CoroutineID && Math.Abs(m_VolumeSpring.m_ActualValue - volume) > 0.05f)
        {
            m_VolumeSpring.Update(Clock.DeltaTime);
            m_MusicAudioSource.Volume = m_VolumeMultiplier * m_VolumeSpring.m_ActualValue;
            yield return Wait.NextFrame;
        }

        m_VolumeSpring.m_ActualValue = m_VolumeSpring.m_TargetValue;
        m_MusicAudioSource.Volume = m_VolumeMultiplier * m_VolumeSpring.m_ActualValue;
    }

    private IEnumerable<Wait> StopBattleMusicDelayed(int id)
    {
        yield return Wait.Seconds(TimeToCalmDown);
        // Any OnBattleUpdate during the wait has raised the counter, and then this stop no longer
        // counts.
        if (id == m_StopBattleMusicCoroutineID)
        {
            StopBattleMusic();
        }
    }

    private AudioClip? TakeNextClip(MusicType type)
    {
        List<AudioClip?> clips = type switch
        {
            MusicType.Ambient => m_Ambient,
            MusicType.BattleLow => m_BattleLow,
            MusicType.BattleHigh => m_BattleHigh,
            _ => [],
        };
        // A reference into the array, so the new place is remembered for this type. With three
        // clips the order is 1, 2, 0, 1, because the place starts at 0 and moves before it is
        // used. A single clip repeats, and an empty list gives null, which ChangeMusic treats as
        // silence.
        ref var current = ref m_CurrentClips[(int)type];
        current = current + 1 < clips.Count ? current + 1 : 0;
        return current < clips.Count ? clips[current] : null;
    }

    private sealed class State
    {
        public MusicType m_AmbientCategoryID = MusicType.Ambient;
        public MusicType m_BattleCategoryID;
        public MusicType m_ActuallyPlaying;
        public MusicManager? m_THIS;
        public bool IsReady;
    }
}
