using Engine.Content;
using Engine.Scenes;

namespace Legacy.Ui;

/// <summary>What the editing tools need to read layered pictures again.</summary>
public sealed class PsdImportDataHolder : Component
{
    [Serialized]
    internal List<PsdImportData> m_ImportData = [];
}

public sealed class PsdImportData
{
    [Serialized]
    internal string m_SourceFileName = "";

    [Serialized]
    internal string m_TargetPath = "";

    [Serialized]
    internal bool m_DisableAlpha;
}
