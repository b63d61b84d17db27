namespace Legacy.Texts;

/// <summary>A language by its column in the tables and by the name that players read.</summary>
public sealed record LanguageInfo(string m_LanguageId, string m_LanguageName);
