namespace Game.Tests.Screens;

/// <summary>For tests that press buttons between answers of the services, which come late on a machine that is full.</summary>
[CollectionDefinition(nameof(Alone), DisableParallelization = true)]
public sealed class Alone;
