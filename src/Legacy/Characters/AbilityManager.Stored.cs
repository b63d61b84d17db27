using Legacy.Data;

namespace Legacy.Characters;

public sealed partial class AbilityManager
{
    public const string SaveNodeName = "CharacterAbilities";

    private const string NoAbility = "none";

    public DataNode Serialize()
    {
        var node = new DataNode(SaveNodeName);
        node.AddInt("UpgradePoints", UpgradePoints);
        node.AddInt("UnlockPoints", UnlockPoints);
        node.AddInt("CharacterLevel", Level);
        node.AddInt("CharacterLastLevel", LastProcessedLevel);
        node.AddInt("ReskillCount", m_ReskillCount);
        node.AddInt("Experience", m_Experience);
        var abilities = node.AddNode("Abilities");
        foreach (var ability in Abilities)
        {
            abilities.AddNode(ability.SerializeState());
        }

        var equipped = node.AddNode("Equipped");
        equipped.IsList = true;
        m_EquippedAbilities.ForEach(ability => equipped.AddString("", ability?.AbilityType.ToString() ?? NoAbility));
        var permanent = node.AddNode("Permanent");
        foreach (var (effect, bonus) in m_PermanentAbilityBonuses)
        {
            permanent.AddFloat($"{effect}", bonus);
        }

        return node;
    }

    /// <summary>What the tree does not have, or has wrong, stays as it is or begins anew.</summary>
    public void Deserialize(DataNode node)
    {
        UpgradePoints = node.FindIntValue("UpgradePoints", 0);
        UnlockPoints = node.FindIntValue("UnlockPoints", 0);
        Level = node.FindIntValue("CharacterLevel", 1);
        LastProcessedLevel = node.FindIntValue("CharacterLastLevel", Level);
        m_ReskillCount = node.FindIntValue("ReskillCount", 0);
        m_Experience = node.FindIntValue("Experience", 0);
        if (node.FindNode("Abilities") is not { } abilities)
        {
            Log.Warning("No ability levels saved!");
            return;
        }

        foreach (var ability in Abilities)
        {
            ability.DeserializeState(abilities);
        }

        ResetEqipped();
        var slot = 0;
        foreach (var equipped in node.FindNode("Equipped")?.Nodes ?? [])
        {
            if (equipped.Content == NoAbility)
            {
                slot++;
            }
            else if (equipped.ReadAsEnum(out AbilityType type) && GetAbility(type) is not null)
            {
                EquipAbility(type, slot++);
            }
            else
            {
                Log.Error($"Can't parse {equipped.Content} as ability type!");
            }
        }

        foreach (var bonus in node.FindNode("Permanent")?.Nodes ?? [])
        {
            if (!new DataNode("") { Content = bonus.Name }.ReadAsEnum(out AbilityEffectType effect))
            {
                Log.Error($"Can't parse node as effect type {bonus.Name}");
            }
            else if (bonus.ReadAsFloat(out var value))
            {
                m_PermanentAbilityBonuses[effect] = value;
            }
        }
    }
}
