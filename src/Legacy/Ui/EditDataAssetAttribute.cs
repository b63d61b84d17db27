namespace Legacy.Ui;

/// <summary>Lets an editing tool open the asset in place.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EditDataAssetAttribute : Attribute;
