/*
 * Makes abilities from their definitions, and writes and reads what a player has reached with
 * them. CreateAbility fills in the fixed values and adds one track of values for each readable
 * upgrade. SerializeState stores the unlocked flag and the level of each track by name, and
 * DeserializeState puts them back. Loading creates no tracks, so the ability must have been made
 * from its definition first.
 */
using Engine;
using Legacy.Data;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Characters;

public sealed partial class Ability
{
    /// <summary>Null, with an error, for a definition that does not say what it defines.</summary>
    public static Ability? CreateAbility(DataNode dataNode, AbilityManager owner)
    {
        var log = Application.Current.Log;
        // Unknown is the default here and for the class below, and either one ends the creation
        // with null.
        var type = dataNode.FindEnumValue("ID", AbilityType.Unknown);
        if (type == AbilityType.Unknown)
        {
            log.Error($"Can't parse ability type {dataNode.FindValue("ID")}");
            return null;
        }

        var kind = dataNode.FindEnumValue("Type", AbilityClass.Unknown);
        if (kind == AbilityClass.Unknown)
        {
            log.Error($"Can't parse ability class {dataNode.FindValue("Type")}");
            return null;
        }

        var character = dataNode.FindEnumValue("Character", PlayerCharacter.Unknown);
        // Only a warning: the ability is still made, with Unknown as its character.
        if (kind == AbilityClass.Class && character == PlayerCharacter.Unknown)
        {
            log.Warning($"Ability {type} is class, but has no set character!");
        }

        var ability = new Ability(type, kind, owner)
        {
            AbilityCharacter = character,
            LockedForOtherCharacters = dataNode.FindBoolValue("CharLocked", false),
            UnlockLevel = dataNode.FindIntValue("UnlockLevel", 0),
            PowerCost = dataNode.FindFloatValue("Powercost", 0),
            Cooldown = dataNode.FindFloatValue("Cooldown", 0),
            Duration = dataNode.FindFloatValue("Duration", 0),
            Damage = dataNode.FindFloatValue("Damage", 0),
            Range = dataNode.FindFloatValue("Range", 0),
            Amount = dataNode.FindFloatValue("Amount", 0),
            NewLineInList = dataNode.FindBoolValue("NewLine", false),
            m_Target = dataNode.FindValue("Target"),
            m_UpgradeName = dataNode.FindNode("UpgradeNames")?.Select(name => name.Content).ToArray(),
        };
        // Without an "Upgrades" node the ability simply has no tracks.
        foreach (var upgrade in dataNode.FindNode("Upgrades")?.Nodes ?? [])
        {
            ability.AddAbilityValue(upgrade);
        }

        return ability;
    }

    /// <summary>Its node in the tree of its owner.</summary>
    public DataNode SerializeState()
    {
        // DeserializeState looks for this same name, so renaming a member of the enum cuts the
        // ability off from trees already stored.
        var node = new DataNode($"{AbilityType}");
        node.AddBool("Unlocked", m_Unlocked);
        var levels = node.AddNode("Levels");
        // Levels go by the name of the effect and not by position, so tracks can change their
        // order between saving and loading.
        m_Tracks.ForEach(track => levels.AddInt($"{track.Effect}", track.Level));
        return node;
    }

    /// <summary>Tracks of which the tree says nothing stay as they are.</summary>
    public void DeserializeState(DataNode node)
    {
        var log = Application.Current.Log;
        // Nothing is changed in this case, not even the unlocked flag.
        if (node.FindNode($"{AbilityType}") is not { } state)
        {
            log.Error($"{AbilityType} - not saved");
            return;
        }

        // In a state that was found, a missing flag locks the ability.
        Unlocked = state.FindBoolValue("Unlocked", false);
        foreach (var level in state.FindNode("Levels")?.Nodes ?? [])
        {
            // Only a known effect with a readable number changes a track; the other two cases are
            // logged, and the loop goes on with the next level.
            if (Find(GetValueIndex(level.Name)) is not { } track)
            {
                log.Warning("Possible loading error in serialized ability");
            }
            else if (level.ReadAsInt(out var value))
            {
                track.Level = value;
            }
            else
            {
                log.Error($"Can't parse as int - {level.Content}");
            }
        }

        // Comes after the loop, when the levels that could be read are in place.
        CheckFullUpgrade();
    }

    /// <summary>By the effect's name; -1 also for a name that is none.</summary>
    public int GetValueIndex(string? valueType)
    {
        // A temporary node lends its enum reader to a plain string; AddAbilityValue does the same.
        if (new DataNode("") { Content = valueType }.ReadAsEnum(out AbilityEffectType effect))
        {
            return GetValueIndex(effect);
        }

        Application.Current.Log.Error($"Can't parse as ability value: {valueType}");
        return -1;
    }

    /// <summary>A value that is no number counts as 0, so that the levels after it keep their places.</summary>
    private void AddAbilityValue(DataNode node)
    {
        // The first child carries the effect as its name and the values as its own children;
        // further children of the upgrade are not read. If there is no child, the null name has to
        // fail the check below, which the later use of values relies on.
        var values = node.FirstOrDefault();
        if (!new DataNode("") { Content = values?.Name }.ReadAsEnum(out AbilityEffectType effect))
        {
            Application.Current.Log.Error($"Can't parse {values?.Name} as ability value!");
            return;
        }

        // A child named after an effect, with the values 5, 8 and 12, gives one track with these
        // three in that order.
        m_Tracks.Add(new(effect, [.. values!.Select(Read)]));

        float Read(DataNode value)
        {
            // A failed read is logged but still returns number, so "5, x, 12" keeps three entries
            // and 12 stays the third.
            if (!value.ReadAsFloat(out var number))
            {
                value.FlushToLog();
                Application.Current.Log.Error($"Can't parse float value {value.Content} in ability {effect}");
            }

            return number;
        }
    }
}
