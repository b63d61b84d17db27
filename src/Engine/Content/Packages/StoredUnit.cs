namespace Engine.Content.Packages;

/// <summary>Where a unit is stored.</summary>
internal readonly record struct UnitAddress(string Package, Guid Id);

/// <summary>One object, component or asset of another unit.</summary>
internal readonly record struct UnitLink(UnitAddress Unit, int Member);

/// <summary>A unit as a package holds it.</summary>
internal sealed record StoredUnit(Guid Id, ReadOnlyMemory<byte> Bytes, UnitLink[] Links);
