namespace Nimbara.Tutorial;

public enum TutorialInstructionDefaultPosition
{
    TOP = 0,
    MIDDLE = 1,
    BOTTOM = 2,
}
