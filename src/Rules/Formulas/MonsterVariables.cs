namespace Trovanites.Rules;

/// Constants of the monster curves.
public sealed record MonsterVariables(
    float GoldenMonsterBaseChance = 0.02f,
    float DamageW = 22, float DamageX = 0.971f, float DamageY = 1.536f, float DamageZ = 1.415f, float DamageZ2 = 1.025f,
    int DamageZExpLimit = 1500, int DamageZ2ExpLimit = 1500, float DamageA = 15,
    int DamageCurveLevel = 200, int DamageCurveLevel2 = 45, int DamageCurveLevel3 = 1500, float DamageBossMultiplier = 2,
    float HealthW = 22, float HealthX = 0.971f, float HealthY = 1.536f, float HealthZ = 1.415f, float HealthZ2 = 1.025f,
    int HealthZExpLimit = 1500, int HealthZ2ExpLimit = 1500,
    int HealthCurveLevel = 200, int HealthCurveLevel2 = 45, int HealthCurveLevel3 = 1500, float HealthBossMultiplier = 2,
    float GoldX = 1.4f, float GoldY = 1.4185f, int GoldYExpLimit = 1500, float GoldBossMultiplier = 2);
