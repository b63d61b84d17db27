using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using Legacy.Texts;

namespace Legacy.Ui;

/// <summary>Fills a list with the languages. A choice changes every word on its canvas, and elsewhere if told so.</summary>
public sealed class LanguageSelection : Component
{
    [Serialized]
    internal ComboBox m_LanguageList = null!;

    [Serialized]
    internal List<SceneObject> m_LocalizationReceivers = [];

    /// <summary>For whoever writes texts: tells which ones are missing in the chosen language.</summary>
    [Serialized]
    internal bool m_ReportErrors;

    protected override void Start()
    {
        TextBase.ReportLoadingErrors = m_ReportErrors && Application.Device.IsDevelopmentBuild;
        var names = TextBase.AvailableLanguageNames;
        m_LanguageList.AddItems(names, OnSelection);
        m_LanguageList.SelectedIndex = names.IndexOf(TextBase.CurrentLanguageName ?? "");
    }

    private void OnSelection(int inIndex)
    {
        if (m_LanguageList.SelectedItem == TextBase.CurrentLanguageName)
        {
            return;
        }

        TextBase.CurrentLanguageName = m_LanguageList.SelectedItem;
        SceneObject.GetInParents<Canvas>()?.SceneObject.Localize();
        m_LocalizationReceivers.ForEach(receiver => receiver.Localize());
    }
}
