namespace Nimbara.Story;

/// <summary>The face that a character makes.</summary>
public enum ExpressionType
{
    Default = 0,
    Happy = 1,
    Unhappy = 2,
    Angry = 3,
    Surprised = 4,
    Worried = 5,
    Hero = 6,
    Hidden = 7,
    Mission = 8,
}
