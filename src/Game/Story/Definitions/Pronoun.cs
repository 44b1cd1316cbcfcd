namespace Nimbara.Story;

public enum Pronoun
{
    THEY = 0,
    HE = 1,
    SHE = 2,
}
