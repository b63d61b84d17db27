namespace Content.Sounds;

/// <summary>What the heisters call out: aloud, and hushed for as long as nobody has noticed them.</summary>
internal static class CrewScripts
{
    public const string Hurt = "HealthDrop: ['u h] | ['ah] | [h 'er] | ['oo f]";

    /// <summary>He gets up with a groan, and his thanks follow at once.</summary>
    public const string HelpedUp = "Reviving: [h 'u] | [h 'er]";

    /// <summary>A doorman. Those who look like him also speak for Oskel, a ship's gunner.</summary>
    public static readonly Script Tavrin = new(
        """
        Spotted: One guard, straight ahead. | Guard, over there. | I see a man with a gun.
        Reloading: I need to reload. | Cover me, I'm reloading. | New magazine. Hold the door.
        OutOfAmmunition: I'm out of bullets. | I have nothing left to shoot with.
        Downed: I'm down. I need help. | I'm down, over here.
        Helping: Hold on, I've got you. | Not tonight, friend. Get up.
        Revived: I'm back in the fight. | Thank you. I needed that. | I owe you one for that.
        LoudModeStart: Here we go. | Put your masks on. | The door is closed. Nobody leaves.
        PlaceDrill: The drill is running. | The drill is working. Hold the door.
        DrillJammed: The drill has stopped. | The drill is jammed. Somebody hit it.
        Loot: Look at all this money. | That goes in the bag.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | Bullets here. Help yourselves.
        PlateSatchel: New armor over here. | Armor for everybody.
        FragGrenade: Throwing a grenade. | Grenade. Heads down.
        ConcussionGrenade: Flash grenade. | Close your eyes.
        CobbleKnife: One knife, one man. | This will be quiet.
        ListeningPin: Now we can hear them coming.
        TripCharge: Watch your feet on the stairs.
        HoldFast: Nobody gets past me. | I can stand here all night.
        HardRounds: Their armor will not help them. | This one goes through steel.
        GetDown: Get down on the floor. | Everybody get down. | Sit down, and nobody gets hurt.
        """,
        """
        Spotted: Guard, over there. | One guard. Nobody move.
        Reloading: I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is running. Stay close.
        DrillJammed: The drill has stopped.
        Loot: That goes in the bag. | Quietly now. Take all of it.
        GetDown: Down on the floor. Not a word. | Get down, and stay quiet.
        """
    );

    /// <summary>A dancer; and Ludrik, who repairs radios, and the opposite.</summary>
    public static readonly Script Benvar = new(
        """
        Spotted: We have company, over there. | Guard, over there. | Somebody is watching us.
        Reloading: I need to reload. | One moment, I'm reloading. | Keep them dancing, I'm reloading.
        OutOfAmmunition: I have no bullets left. | My gun is empty.
        Downed: I'm down. Somebody help me. | I'm down, over here.
        Helping: Hold on, I've got you. | Give me your hand.
        Revived: Thank you, darling. | I'm back in the fight. | That was not in the plan.
        LoudModeStart: Well, so much for quiet. | Put your masks on. | Here we go.
        PlaceDrill: The drill is running. | The drill is working. What a noise.
        DrillJammed: The drill has stopped. | The drill is jammed again.
        Loot: All of this, just for us. | Now that is beautiful.
        DoctorBag: First aid over here. | Bandages over here.
        AmmoBag: Ammunition here. | I brought you some bullets.
        PlateSatchel: New armor over here. | Armor, in your size.
        FragGrenade: Throwing a grenade. | Grenade. Mind your heads.
        ConcussionGrenade: Flash grenade. | Don't look at the light.
        CobbleKnife: He will not feel a thing. | One step, one knife.
        ListeningPin: The wall is listening for us.
        TripCharge: Don't dance on the stairs.
        SoftSoles: They will not hear a thing. | Now you see me. Now you don't.
        DeadAir: Their radios are dead. | Nobody is calling anybody now.
        GetDown: Get down on the floor. | Everybody get down. | On the floor, please. Thank you.
        """,
        """
        Spotted: Guard, over there. | Wait. Somebody is coming.
        Reloading: One moment, I need to reload.
        Helping: Give me your hand.
        PlaceDrill: The drill is running. So much for quiet.
        DrillJammed: The drill has stopped.
        Loot: All of this, just for us. | Softly. Take everything.
        SoftSoles: They will not hear a thing.
        DeadAir: Their radios are dead.
        GetDown: On the floor, please. Quietly. | Get down. Not a sound.
        """
    );

    /// <summary>A cook for two hundred; and Sarrow, who conducted an orchestra.</summary>
    public static readonly Script Pemmer = new(
        """
        Spotted: There is a guard over there. | Guard, over there. | We have another guest.
        Reloading: I need to reload. | One minute, I'm reloading. | Watch the door, I'm reloading.
        OutOfAmmunition: I have no ammunition left. | We are out of bullets back here.
        Downed: I'm down. I need help. | I'm down, over here.
        Helping: Hold on, I've got you. | Nobody stays down in my kitchen.
        Revived: I'm back in the fight. | Thank you. Back to work. | Thank you. Who is watching the drill?
        LoudModeStart: Here we go. | Put your masks on. | The kitchen is open.
        PlaceDrill: The drill is running. | The drill is on. Give it time.
        DrillJammed: The drill has stopped. | The drill is jammed. I smell smoke.
        Loot: Take it while it is hot. | There is enough here for everybody.
        DoctorBag: First aid over here. | Come here and sit down a minute.
        AmmoBag: Ammunition here. | Bullets are served.
        PlateSatchel: New armor over here. | Fresh plates for everybody.
        FragGrenade: Throwing a grenade. | Grenade. Mind your heads.
        ConcussionGrenade: Flash grenade. | Look away, everybody.
        CobbleKnife: I was always good with knives. | This will be quick.
        ListeningPin: That will tell us who is coming.
        TripCharge: Nobody use the stairs.
        FieldKitchen: Come and eat, everybody. | Something warm, over here.
        RallyFlag: Stay with me, and keep time. | All together now.
        GetDown: Get down on the floor. | Everybody get down. | Hands off the table. Get down.
        """,
        """
        Spotted: Guard, over there. | Quiet. We have another guest.
        Reloading: One minute, I need to reload.
        Helping: Hold on, I've got you.
        PlaceDrill: The drill is on. Give it time.
        DrillJammed: The drill has stopped.
        Loot: There is enough here for everybody. | Slowly. Don't drop anything.
        FieldKitchen: Something warm, over here.
        GetDown: Get down, and stay quiet. | Down on the floor. Not a word.
        """
    );

    /// <summary>A maker of clocks that shoot; and Quenby, who knows what is behind a wall.</summary>
    public static readonly Script Ithel = new(
        """
        Spotted: Guard, over there. | I count one guard. | Somebody is coming, over there.
        Reloading: I need to reload. | Five seconds, I'm reloading. | Cover me, I'm reloading.
        OutOfAmmunition: I'm out of bullets. | Empty. Every last one.
        Downed: I'm down. I need help. | I'm down, over here.
        Helping: Hold on, I've got you. | Hold still. I can fix that.
        Revived: I'm back in the fight. | Still ticking. Thank you. | Thank you. Where is my gun?
        LoudModeStart: Here we go. | Time is up. | Put your masks on.
        PlaceDrill: The drill is running. | The drill is working like a clock.
        DrillJammed: The drill has stopped. | The drill is jammed. I told you so.
        Loot: Now that is good work. | Into the bag with it.
        DoctorBag: First aid over here. | Spare parts for people, over here.
        AmmoBag: Ammunition here. | Bullets here. Count them.
        PlateSatchel: New armor over here. | Good steel, over here.
        FragGrenade: Throwing a grenade. | Grenade. Three seconds.
        ConcussionGrenade: Flash grenade. | Cover your eyes.
        CobbleKnife: A simple tool. | No noise, no trouble.
        ListeningPin: It hears better than you do.
        TripCharge: Don't touch the wire.
        DoorWarden: My little gun will watch that door. | That door is taken care of.
        ListeningPost: I can see them through the wall. | Now I know where they are.
        GetDown: Get down on the floor. | Everybody get down. | Get down. I will not say it again.
        """,
        """
        Spotted: Guard, over there. | Wait. I count one guard.
        Reloading: Five seconds. I need to reload.
        Helping: Hold still. I can fix that.
        PlaceDrill: The drill is running. Now we wait.
        DrillJammed: The drill has stopped.
        Loot: Into the bag with it. | Carefully. That is good work.
        DoorWarden: That door is taken care of.
        ListeningPost: Now I know where they are.
        GetDown: Get down, and stay quiet. | Down. Hands where I can see them.
        """
    );
}
