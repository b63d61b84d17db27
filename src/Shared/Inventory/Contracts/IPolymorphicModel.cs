namespace RadazUvodarIderezi.Shared.Inventory;

/// <summary>A model whose presenter is chosen by the type that it names.</summary>
public interface IPolymorphicModel
{
    Type GetPolymorphicType();
}
