namespace Content.Texts;

/// <summary>The steps in which a match loads its sounds and effects.</summary>
internal sealed class MatchSoundTexts : TextTable
{
    public MatchSoundTexts()
    {
        Add(
            "LOAD_UI_SOUNDS",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_HITMARKER_SOUNDS",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_MATCH_SOUNDS",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_OBJECTIVE_SOUNDS",
            "Tuning the radio…",
            "Réglage de la radio…",
            "Funk wird eingestellt…",
            "Sintonizando la radio…",
            "Sintonizando o rádio…",
            "Настройка рации…",
            "正在调试无线电…",
            "無線を調整中…",
            "무전기 맞추는 중…"
        );
        Add(
            "LOAD_MUSIC",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_PHYSICS_MATERIALS",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_DEFAULT_MATERIAL_CONFIG",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_MATERIAL_CONFIG",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_SOUNDS",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
        Add(
            "LOAD_PARTICLES",
            "Packing the gear…",
            "Préparation du matériel…",
            "Die Ausrüstung wird gepackt…",
            "Preparando el equipo…",
            "Arrumando o equipamento…",
            "Собираем снаряжение…",
            "正在打包装备…",
            "装備を準備中…",
            "장비를 챙기는 중…"
        );
    }
}
