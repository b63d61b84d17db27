namespace RadazUvodarIderezi.Shared.Serialization;

/// <summary>Something that changes about an owned item, stored as JSON in its custom data under the kind's tag.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class InventoryComponent : IPolymorphicModel
{
    /// <summary>The item that it belongs to; set when it joins one.</summary>
    public InventoryInstance Instance { get; set; } = null!;

    public virtual void OnPostSerialize() { }

    public virtual void OnPostDeserialize() { }

    public virtual Type GetPolymorphicType() => GetType();
}
