using Engine.Content;

namespace Legacy.Brains.Trees;

/// <summary>The definition of one kind of brain, in XML.</summary>
public sealed class BrainPair
{
    [Serialized]
    public EnemyType m_Type;

    [Serialized]
    public TextAsset? m_TextAsset;
}
