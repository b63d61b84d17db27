namespace RadazUvodarIderezi.Scripts.Simulation;

/// <summary>The numbers of the input mapping. Stored maps and authored buttons hold them.</summary>
public static class InputActionId
{
    public static class Action
    {
        public const int LookX = 3;
        public const int LookY = 4;
        public const int MoveX = 5;
        public const int MoveY = 6;
        public const int Fire = 7;
        public const int Aim = 8;
        public const int Jump = 9;
        public const int Crouch = 10;
        public const int Ability = 11;
        public const int Special = 12;
        public const int Reload = 13;
        public const int SwitchWeapon = 14;
        public const int Sprint = 16;
        public const int Settings = 20;
        public const int FastTurnRight = 21;
        public const int FastTurnLeft = 22;
        public const int Scoreboard = 23;
        public const int InteractUp = 24;
        public const int InteractLeft = 25;
        public const int InteractRight = 26;
        public const int InteractDown = 27;
        public const int MaskEquip = 28;
        public const int SkipBleedOut = 29;
        public const int AimReset = 30;
        public const int ControllerLookX = 31;
        public const int ControllerLookY = 32;
    }

    public static class Category
    {
        public const int Default = 0;
    }

    public static class Layout
    {
        public static class Joystick
        {
            public const int Default = 0;
            public const int Custom = 1;
        }

        public static class Keyboard
        {
            public const int Default = 0;
        }

        public static class Mouse
        {
            public const int Default = 0;
        }

        public static class CustomController
        {
            public const int Default = 0;
            public const int Loud = 1;
        }
    }

    public static class Player
    {
        public const int Player0 = 0;
        public const int System = 9999999;
    }

    /// <summary>The controls that the HUD draws.</summary>
    public static class CustomController
    {
        public static class PlayerController0
        {
            public const int sourceId = 0;
            public const string name = "PlayerController0";
            public static readonly Guid typeGuid = new("6b156689-4531-4a2e-b9e4-a7632a306430");

            public static class Axis
            {
                public const int LookX = 0;
                public const int LookY = 1;
                public const int MoveX = 2;
                public const int MoveY = 3;
            }

            public static class Button
            {
                public const int Fire = 4;
                public const int Crouch = 5;
                public const int Jump = 6;
                public const int SwitchWeapon = 7;
                public const int Reload = 8;
                public const int Special = 9;
                public const int Ability = 10;
                public const int Aim = 11;
                public const int Sprint = 13;
                public const int Settings = 15;
                public const int FastTurnRight = 16;
                public const int FastTurnLeft = 17;
                public const int SkipBleedOut = 19;
                public const int MaskEquip = 20;
                public const int Scoreboard = 21;
                public const int InteractUp = 26;
                public const int InteractLeft = 27;
                public const int InteractRight = 28;
                public const int InteractDown = 29;
                public const int AimReset = 30;
            }
        }
    }
}
