/*
 * Steps through the hints of the download screen and rotates the pictures behind it. ShowHints
 * calls TutorialTap at intervals, and taps go to the same method, so both move the one m_TutoStep
 * on. Steps is the table of views to hide and show, and after its last entry the count returns to
 * -1. ABsBGs works independently of this, in a routine begun by its Start.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Settings;

namespace Legacy.Streaming;

/// <summary>Leads through the hints of the download screen, by itself and by taps.</summary>
public sealed class UiABTutorialScreens : Component
{
    private const float SecondsPerStep = 8;
    private const float MoreSecondsAtTheEnd = 2;
    private const int LastStep = 7;

    /// <summary>What each step hides and shows, from step -1 on.</summary>
    private static readonly (string[] Hidden, string[] Shown)[] Steps =
    [
        ([], ["Tutorial_Steps", "Tutorial_Step_1"]),
        (["Tutorial_Step_1"], ["Tutorial_Step_1_2"]),
        (["Tutorial_Step_1_2"], ["Tutorial_Step_1_3"]),
        (["Tutorial_Step_1_3"], ["Tutorial_Step_2", "Tutorial_Banner_Fire_Mode"]),
        (["Tutorial_Step_2"], ["Tutorial_Step_2_2"]),
        (["Tutorial_Step_2_2"], ["Tutorial_Step_2_3"]),
        (["Tutorial_Step_2_3", "Tutorial_Banner_Fire_Mode"], ["Tutorial_Step_2_4"]),
        (["Tutorial_Step_2_4"], ["Tutorial_Step_3"]),
        (["Tutorial_Step_3"], ["Tutorial_Step_1"]),
    ];

    [Serialized]
    internal SceneObject? m_TemplateTutorial;

    private int m_TutoStep = -1;
    /// <summary>
    /// Number of the newest ShowHints routine. Starting again raises it, and an older routine ends
    /// at its next check, so that two of them don't go on advancing the hints together.
    /// </summary>
    private int m_RoutineID;

    private static bool m_IsUsingIos => SystemInformation.Platform == DevicePlatform.Ios;

    public void StartShowingHints() => StartRoutine(ShowHints(++m_RoutineID));

    public void TutorialTap()
    {
        if (m_TutoStep + 1 < Steps.Length)
        {
            // Entry 0 belongs to step -1, hence the + 1: at step 2, entry 3 hides
            // Tutorial_Step_1_3 and shows Tutorial_Step_2 with the banner.
            var (hidden, shown) = Steps[m_TutoStep + 1];
            foreach (var name in hidden)
            {
                // Only one platform has the third picture of this group.
                var isSkipped = name == "Tutorial_Step_2_3" && !m_IsUsingIos;
                Application.Views.Hide(isSkipped ? "Tutorial_Step_2_2" : name);
            }

            Array.ForEach(shown, name => Application.Views.Show(name));
        }

        // Away from iOS, step 3 goes straight to 5 and so leaves out step 4, which would show
        // Tutorial_Step_2_3. Tutorial_Step_2_2 is then still on view at step 5, which is why the
        // loop above hides that one instead.
        m_TutoStep = m_TutoStep switch
        {
            3 when !m_IsUsingIos => 5,
            LastStep => -1,
            _ => m_TutoStep + 1,
        };
    }

    private IEnumerable<Wait> ShowHints(int routine)
    {
        while (routine == m_RoutineID)
        {
            TutorialTap();
            yield return Wait.Seconds(SecondsPerStep);
            // Step 7 means that Tutorial_Step_3 is on view; without a tap in between it stays for
            // 8 + 2 = 10 seconds.
            if (m_TutoStep == LastStep)
            {
                yield return Wait.Seconds(MoreSecondsAtTheEnd);
            }
        }
    }
}

/// <summary>Changes the picture behind the download screen every now and then.</summary>
public sealed class ABsBGs : Component
{
    private const float SecondsPerPicture = 10;
    private const float SecondsBetween = 0.5f;

    [Serialized]
    internal Image m_Image = null!;

    [Serialized]
    internal Sprite[] m_Sprites = [];

    private int m_Index;

    protected override void Start() => StartRoutine(ChangePictures());

    private IEnumerable<Wait> ChangePictures()
    {
        while (Enabled)
        {
            // The index runs on and the remainder wraps it: 3 sprites come as 0, 1, 2, 0. At least
            // one sprite is needed, since a remainder by zero throws.
            m_Image.Sprite = m_Sprites[m_Index++ % m_Sprites.Length];
            yield return Wait.Seconds(SecondsPerPicture);
            yield return Wait.Seconds(SecondsBetween);
        }
    }
}
