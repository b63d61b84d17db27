using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Turns the full numbers of one kind of item into the few rows that players read.</summary>
public interface IStatsFactory<in TCatalogueEntryModel>
{
    /// <summary>Fills the rows with an item against what is equipped in its place.</summary>
    void UpdateSimplifiedStats(
        ReactiveCollection<StatModel> statModels,
        TCatalogueEntryModel catalogueEntryModel,
        LoadoutModel? loadoutModel
    );

    /// <summary>Fills the rows with the viewed item as it is, against its next level.</summary>
    void UpdateSimplifiedStatsForLevelComparison(
        ReactiveCollection<StatModel> statModels,
        AttachmentEquipFlags attachmentEquipFlags
    );
}
