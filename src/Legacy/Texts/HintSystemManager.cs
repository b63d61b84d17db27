/*
 * Rotates hints on the waiting panels until it is told to stop. Awake parses the lines of the hint
 * list; StartShowingHints and StartShowingPersonalHints then start a routine that shows a hint for
 * ten seconds, hides its panel for half a second and goes on to the next. Both routines share
 * m_RoutineID: a start or a stop raises it, and a routine whose number no longer matches ends when
 * it next wakes. Common hints are numbered keys looked up in TextBase, while personal ones carry
 * their texts and pictures in a HintHolder.
 */
using Engine.Async;
using Engine.Content;
using Engine.Ui;

namespace Legacy.Texts;

/// <summary>Passes the time of whoever waits with hints, for one side and then for the other.</summary>
public sealed class HintSystemManager : ComponentSingleton<HintSystemManager>
{
    public const string HEISTER_COLOR = "ff2e43";
    public const string ENFORCER_COLOR = "467edb";
    public const string Hints = "HINTS_";
    public const string Basic = "Basic_";
    public const string Advanced = "Advanced_";
    /// <summary>
    /// An upper bound that is not itself drawn: the keys run from HINTS_Basic_0 to HINTS_Basic_14.
    /// </summary>
    public const int MaxIndexBasic = 15;
    public const int MaxIndexAdvanced = 13;

    private const string CommonPanel = "Hint_menu_panel_common";
    private const string PersonalPanel = "Hint_menu_panel_personal";
    private const string HeisterPanel = "hint_menu_panel_heisters";
    private const string EnforcerPanel = "hint_menu_panel_enforcers";
    private const float SecondsToRead = 10;
    private const float SecondsBetween = 0.5f;

    [Serialized]
    internal Text? m_Caption;

    [Serialized]
    internal Text? m_Text1;

    [Serialized]
    internal Text? m_Text2;

    [Serialized]
    internal Text? m_Text3;

    [Serialized]
    internal Image? m_Image1;

    [Serialized]
    internal Image? m_Image2;

    [Serialized]
    internal Image? m_Image3;

    [Serialized]
    internal Text m_CommonText = null!;

    /// <summary>A hint on each line: "Heister|picture#text#picture#text#picture#text".</summary>
    [Serialized]
    internal TextAsset? m_HintList;

    private int m_RoutineID;
    /// <summary>
    /// Index of the first hint of a pair while its second is due, or -1 when a new pair is to be
    /// drawn.
    /// </summary>
    private int m_LastIndex = -1;
    /// <summary>
    /// The key, not the text, so that FillCommonHint can look it up again when the language
    /// changes; null until the first common hint.
    /// </summary>
    private string? m_CommonHint;

    public enum HintType
    {
        Common = 0,
        Heister = 1,
        Enforcer = 2,
    }

    public List<HintHolder> m_PersonalHints { get; } = [];
    public List<string> m_CommonHints { get; } = [];

    public static string GetColor(HintType inType) =>
        inType switch
        {
            HintType.Heister => $"<color=#{HEISTER_COLOR}>",
            HintType.Enforcer => $"<color=#{ENFORCER_COLOR}>",
            _ => "<color=#FFFFFFFF>",
        };

    /// <summary>A picture's name among the resources; null if it is missing.</summary>
    public static Sprite? LoadSprite(string inName) => Resources.Current.Load<Sprite>($"Gui/Hints/{inName}");

    public static void SetImageSize(Image inImage)
    {
        if (inImage.Sprite is { } sprite)
        {
            inImage.RectTransform.Size = sprite.Size;
        }
    }

    public void AddHint(string inLine)
    {
        // A line without exactly one bar is dropped, which also skips blank lines.
        if (inLine.Split('|') is not [var name, var payload])
        {
            return;
        }

        var type = Enum.Parse<HintType>(name, ignoreCase: true);
        if (type != HintType.Common)
        {
            AddHintPerson(type, payload);
        }

        m_CommonHints.Add(inLine);
    }

    public void AddHintPerson(HintType inType, string inPayload)
    {
        // Exactly six pieces are needed, or the hint is dropped without a message. Pictures and
        // texts alternate in the line, but HintHolder takes the three texts first.
        if (inPayload.Split('#') is [var sprite1, var text1, var sprite2, var text2, var sprite3, var text3])
        {
            var caption = $"{GetColor(inType)}AS {inType.ToString().ToUpperInvariant()}</color>";
            m_PersonalHints.Add(new(inType, caption, text1, text2, text3, sprite1, sprite2, sprite3));
        }
    }

    public void StartShowingHints()
    {
        m_LastIndex = -1;
        StartRoutine(HandleCommonHints(++m_RoutineID));
    }

    /// <summary>What somebody should know who plays one side or the other, in place of the common hints.</summary>
    public void StartShowingPersonalHints()
    {
        m_LastIndex = -1;
        StartRoutine(HandlePersonalHints(++m_RoutineID));
        // HandlePersonalHints shows this panel only from its second hint on, so the first showing
        // is up to this method.
        Application.Views.Show(PersonalPanel);
    }

    public void StopShowingHints()
    {
        // The panels have to be hidden here, because a routine that finds itself outdated leaves
        // without hiding anything: by then a newer one may be using them.
        m_RoutineID++;
        var views = Application.Views;
        views.Hide(CommonPanel);
        views.Hide(PersonalPanel);
        views.Hide(HeisterPanel);
        views.Hide(EnforcerPanel);
    }

    public void SwitchHintItems(HintType inType)
    {
        if (inType != HintType.Common)
        {
            var isEnforcer = inType == HintType.Enforcer;
            Application.Views.Show(isEnforcer ? EnforcerPanel : HeisterPanel);
            Application.Views.Hide(isEnforcer ? HeisterPanel : EnforcerPanel);
        }
    }

    /// <summary>The key of a basic hint that has not been used in this round.</summary>
    public string Hint(List<int> inOutUsed) => Basic + Index(inOutUsed, MaxIndexBasic);

    /// <summary>Draws a number below a maximum, none twice before all have been drawn.</summary>
    public int Index(List<int> inOutUsed, int inMaximum)
    {
        int drawn;
        do
        {
            // The loop ends only when it hits a number missing from the list, so at least one
            // below the maximum must be missing.
            drawn = Application.Random.Range(0, inMaximum);
        } while (inOutUsed.Contains(drawn));

        // The last free number starts a new round, and stays in the list so that it is not drawn
        // twice running. With a maximum of 3 and 0 and 2 used, 1 is drawn, the list becomes just
        // 1, and the next draw is 0 or 2.
        if (inOutUsed.Count + 1 >= inMaximum)
        {
            inOutUsed.Clear();
        }

        inOutUsed.Add(drawn);
        return drawn;
    }

    /// <summary>Hints come in pairs: after the first of one, drawn by lot, its second.</summary>
    public HintHolder GetHint()
    {
        // With six hints the draw is 0, 1 or 2, so a pair starts at 0, 2 or 4; after 2 comes 3,
        // and then a new draw. Math.Max lets a single hint be drawn as index 0. The list must not
        // be empty, or the lookup below throws.
        var index =
            m_LastIndex < 0
                ? 2 * Application.Random.Range(0, Math.Max(1, m_PersonalHints.Count / 2))
                : (m_LastIndex + 1) % m_PersonalHints.Count;
        m_LastIndex = m_LastIndex < 0 ? index : -1;
        return m_PersonalHints[index];
    }

    public IEnumerable<Wait> HandleCommonHints(int inRoutineID)
    {
        List<int> used = [];
        for (var side = HintType.Enforcer; m_RoutineID == inRoutineID; side = Other(side))
        {
            m_CommonHint = Hints + Hint(used);
            FillCommonHint();
            SwitchHintItems(side);
            Application.Views.Show(CommonPanel);
            yield return Wait.Seconds(SecondsToRead);
            // A start or a stop may have come during the wait; the panel is then no longer this
            // routine's to hide.
            if (m_RoutineID != inRoutineID)
            {
                yield break;
            }

            Application.Views.Hide(CommonPanel);
            yield return Wait.Seconds(SecondsBetween);
        }
    }

    public IEnumerable<Wait> HandlePersonalHints(int inRoutineID)
    {
        var hint = GetHint();
        SwitchHintItems(hint.m_HintType);
        while (m_RoutineID == inRoutineID)
        {
            Fill(hint);
            yield return Wait.Seconds(SecondsToRead);
            if (m_RoutineID != inRoutineID)
            {
                yield break;
            }

            Application.Views.Hide(PersonalPanel);
            yield return Wait.Seconds(SecondsBetween);
            // Checked again before GetHint, which moves m_LastIndex on: an outdated routine would
            // spoil the pairing of its successor.
            if (m_RoutineID != inRoutineID)
            {
                yield break;
            }

            hint = GetHint();
            SwitchHintItems(hint.m_HintType);
            Application.Views.Show(PersonalPanel);
        }
    }

    protected override void Awake()
    {
        base.Awake();
        // Without evening out the line endings, a Windows one would leave a carriage return at the
        // end of a hint's last text.
        foreach (var line in (m_HintList?.Text ?? "").ReplaceLineEndings("\n").Split('\n'))
        {
            AddHint(line);
        }
    }

    protected override void OnEnable() => TextBase.LanguageChanged += FillCommonHint;

    protected override void OnDisable() => TextBase.LanguageChanged -= FillCommonHint;

    private static HintType Other(HintType side) => side == HintType.Enforcer ? HintType.Heister : HintType.Enforcer;

    private static void Fill(Text? text, string value) => text?.Value = value;

    private static void Fill(Image? image, string sprite)
    {
        if (image is not null)
        {
            image.Sprite = LoadSprite(sprite);
            SetImageSize(image);
        }
    }

    private void FillCommonHint()
    {
        if (m_CommonHint is { } hint)
        {
            m_CommonText.Value = TextBase.GetRaw(hint).ToUpper(TextBase.CurrentCultureInfo);
        }
    }

    private void Fill(HintHolder hint)
    {
        Fill(m_Caption, hint.m_Caption);
        Fill(m_Text1, hint.m_String1);
        Fill(m_Text2, hint.m_String2);
        Fill(m_Text3, hint.m_String3);
        Fill(m_Image1, hint.m_Sprite1);
        Fill(m_Image2, hint.m_Sprite2);
        Fill(m_Image3, hint.m_Sprite3);
    }

    /// <summary>What somebody should know who plays one side: three texts, each with a picture.</summary>
    public sealed record HintHolder(
        HintType m_HintType,
        string m_Caption,
        string m_String1,
        string m_String2,
        string m_String3,
        string m_Sprite1,
        string m_Sprite2,
        string m_Sprite3
    );
}
