namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>How a character is shown.</summary>
public enum ViewContext
{
    FirstPersonView = 0,
    ThirdPersonView = 1,
    Ragdoll = 2,
}
